import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { BottomBar, Button, Field, Group, Sheet, Txt, toast } from '@/core/ui';
import type { VisitRecord } from '../../../rules/visits/visitRecord';

interface Props {
  visit: VisitRecord;
  onSaved: (commentText: string) => void;
  onClose: () => void;
}

/** What whoever reads of a visit has to say about it. */
export function CommentSheet({ visit, onSaved, onClose }: Props) {
  const [text, setText] = useState(visit.commentText ?? '');
  const { submit, busy } = useSubmit({
    send: () => apiRequest('/visiting/visit/comment', { visitingId: visit.id, commentText: text }),
    on: {
      0: () => {
        toast.success('修改成功！', 1000);
        onSaved(text);
        onClose();
      },
    },
  });
  return (
    <Sheet
      visible
      title="修改批注"
      frozen={busy}
      onClose={onClose}
      footer={
        <BottomBar>
          <Button kind="quiet" title="取消" onPress={onClose} />
          <Button title="保存" busy={busy} onPress={submit} />
        </BottomBar>
      }
    >
      <Group inset>
        <Txt bold>{`客户：${visit.customerName ?? ''}`}</Txt>
        <Field
          autoFocus
          label="批注"
          placeholder="批注..."
          value={text}
          multiline
          lines={4}
          onChangeText={setText}
        />
      </Group>
    </Sheet>
  );
}
