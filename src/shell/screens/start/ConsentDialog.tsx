import { useState } from 'react';
import { exitApp } from '@/core/ports/exitApp';
import { Button, Dialog, Txt } from '@/core/ui';

interface Props {
  onAgree: () => void;
  onRead: (document: '用户协议' | '隐私政策') => void;
}

/** Asks for consent; whoever refuses is told once why it is needed. */
export function ConsentDialog({ onAgree, onRead }: Props) {
  const [refused, setRefused] = useState(false);
  const leave = () => {
    setRefused(false);
    exitApp();
  };
  return (
    <Dialog
      title="服务协议与隐私政策"
      onBack={() => setRefused(true)}
      footer={
        refused ? (
          <>
            <Button small flex={1} kind="quiet" title="退出应用" onPress={leave} />
            <Button small flex={1} title="查看协议" onPress={() => setRefused(false)} />
          </>
        ) : (
          <>
            <Button small flex={1} kind="quiet" title="不同意" onPress={() => setRefused(true)} />
            <Button small flex={1} title="同意" onPress={onAgree} />
          </>
        )
      }
    >
      {refused ? (
        <>
          <Txt color="ink2">根据政策要求，您需要查看并同意</Txt>
          <Txt color="ink2">
            《用户协议》和《隐私协议》，我们才能保护为您提供服务。同时我们会保护您的个人信息安全。
          </Txt>
        </>
      ) : (
        <>
          <Txt color="ink2">
            请你务必审慎阅读，充分理解“服务协议”和“隐私政策”各条款，包括但不仅限于：为了向你提供即时通讯、分享等服务，我们需要收集你的设备信息、操作日志等个人信息。你可以在“设置”中
            查看、变更、删除个人信息并管理你的授权。
          </Txt>
          <Txt color="ink2">
            你可以阅读
            <Txt role="link" color="accent" onPress={() => onRead('用户协议')}>
              《用户协议》
            </Txt>
            和
            <Txt role="link" color="accent" onPress={() => onRead('隐私政策')}>
              《隐私协议》
            </Txt>
            了解详细信息。如你同意，请点击“同意”并开始接受我们的服务。
          </Txt>
        </>
      )}
    </Dialog>
  );
}
