import { apiRequest } from '@/core/api';
import { useRecord } from '@/core/forms';
import { openRoute, useLeave } from '@/core/nav';
import { ImageThumbView } from '@/core/pickers';
import { useRefresh } from '@/core/refresh';
import { BottomBar, Button, Group, LoadingRows, Page, Refused, toast } from '@/core/ui';
import { genderName } from '../../rules/profile';
import { InfoLines } from '../InfoLines';
import { VerifiedMark } from '../VerifiedMark';

export default function MyAccountScreen() {
  const {
    state,
    value: profile = {},
    msg,
    retry,
  } = useRecord(async () => {
    const reply = await apiRequest('/user/center/detail', {});
    if (reply.code !== 0) toast.fail(reply.msg || '出错！');
    return reply;
  });
  useRefresh('我的账户', retry);
  useLeave({ to: '个人中心' });
  const { validated, iconFile, province, city, county, address } = profile;
  return (
    <Page
      onRefresh={retry}
      footer={
        <BottomBar>
          <Button kind="quiet" title="编辑" onPress={() => openRoute('个人信息编辑', { type: 0 })} />
          <Button title="认证" onPress={() => openRoute('个人信息编辑', { type: 1 })} />
        </BottomBar>
      }
    >
      {state === 'loading' && <LoadingRows />}
      {state === 'refused' && <Refused text={msg} onRetry={retry} />}
      {state === 'ready' && (
        <>
          {iconFile?.url ? (
            <Group inset>
              <ImageThumbView url={iconFile.url} />
            </Group>
          ) : null}
          <InfoLines
            lines={[
              {
                label: '姓名：',
                value: profile.realname,
                mark: (validated === 0 || validated === 1) && <VerifiedMark verified={validated === 1} />,
              },
              { label: '性别：', value: genderName(profile.gender) },
              { label: '登录账号： ', value: profile.username },
              { label: '身份证号：', value: profile.cardId },
              { label: '地址：', value: [province, city, county, address].join('') },
              !!profile.companyName && { label: '我的企业：', value: profile.companyName },
            ]}
          />
        </>
      )}
    </Page>
  );
}
