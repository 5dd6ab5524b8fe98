import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { useSubmit, useUnsavedForm } from '@/core/forms';
import { BottomBar, Button, Field, FreezingView, Group, Sheet, Txt, toast } from '@/core/ui';
import type { VisitRecord } from '../../../rules/visits/visitRecord';

interface Props {
  visit: VisitRecord;
  onSaved: (commentText: string) => void;
  onClose: () => void;
}

/** What whoever reads of a visit has to say about it. */
export const CommentSheet = (props: Props) => (
  <Sheet visible title="修改批注" onClose={props.onClose}>
    <CommentForm {...props} />
  </Sheet>
);

function CommentForm({ visit: { id, customerName = '', commentText = '' }, onSaved, onClose }: Props) {
  const [text, setText] = useState(commentText);
  const { submit, busy } = useSubmit({
    send: () => apiRequest('/visiting/visit/comment', { visitingId: id, commentText: text }),
    on: {
      0: () => {
        toast.success('修改成功！', 1000);
        onSaved(text);
        onClose();
      },
    },
  });
  useUnsavedForm(text !== commentText);
  return (
    <FreezingView frozen={busy}>
      <Group inset>
        <Txt bold>{`客户：${customerName}`}</Txt>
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
      <BottomBar>
        <Button kind="quiet" title="取消" onPress={onClose} />
        <Button title="保存" busy={busy} onPress={submit} />
      </BottomBar>
    </FreezingView>
  );
}
