import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { refresh } from '@/core/refresh';
import { Button, Dialog, Field, Txt, toast } from '@/core/ui';

interface Props {
  /** Of the adjustment whose audit is taken back. */
  id: number;
  onClose: () => void;
}

/** Asks for a reason, which stays with the user: the service takes the adjustment's id alone. */
export function UnauditDialog({ id, onClose }: Props) {
  const [reason, setReason] = useState('');
  const { submit, busy } = useSubmit({
    send: () => apiRequest('/business/sale/adjust/approve/cancel', id),
    on: {
      0: () => {
        toast.success('反审核操作成功！', 1000);
        refresh('销售调整单记录');
        onClose();
      },
    },
  });
  return (
    <Dialog
      title="反审核"
      onBack={onClose}
      footer={
        <>
          <Button small flex={1} kind="quiet" title="取消" onPress={onClose} />
          <Button small flex={1} title="确定" busy={busy} onPress={submit} />
        </>
      }
    >
      <Txt color="ink2">请填写反审核原因</Txt>
      <Field label="反审核原因" placeholder="请输入原因" secret value={reason} onChangeText={setReason} />
    </Dialog>
  );
}
