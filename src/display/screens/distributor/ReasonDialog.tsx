import { useState } from 'react';
import { Button, Dialog, Field } from '@/core/ui';

interface Props {
  start?: string;
  onConfirm: (reason: string) => void;
  onCancel: () => void;
}

/** Asks why a display is rejected; the reason may stay empty. */
export function ReasonDialog({ start = '', onConfirm, onCancel }: Props) {
  const [reason, setReason] = useState(start);
  return (
    <Dialog
      title="驳回原因"
      onBack={onCancel}
      footer={
        <>
          <Button small flex={1} kind="quiet" title="取消" onPress={onCancel} />
          <Button small flex={1} title="确定" onPress={() => onConfirm(reason)} />
        </>
      }
    >
      <Field autoFocus label="驳回原因" value={reason} onChangeText={setReason} />
    </Dialog>
  );
}
