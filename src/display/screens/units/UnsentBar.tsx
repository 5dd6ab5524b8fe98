import { BottomBar, Button } from '@/core/ui';

interface Props {
  count: number;
  busy: boolean;
  onSend: () => void;
}

/** Offers to send the photos that found no network. */
export function UnsentBar({ count, busy, onSend }: Props) {
  return (
    <BottomBar>
      <Button title={`上传未发送的照片（${count}）`} busy={busy} onPress={onSend} />
    </BottomBar>
  );
}
