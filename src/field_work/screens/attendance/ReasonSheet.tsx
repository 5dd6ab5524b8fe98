import { BottomBar, Button, NoteField, Sheet } from '@/core/ui';
import type { PunchType } from '../../rules/attendance/clockWindows';

interface Props {
  why?: PunchType;
  note: string;
  setNote: (note: string) => void;
  busy: boolean;
  close: () => void;
  confirm: () => void;
}

/** Asks why a worker comes late or leaves early, before his punch is sent. */
export function ReasonSheet({ why, note, setNote, busy, close, confirm }: Props) {
  return (
    <Sheet
      visible={why !== undefined}
      title={why === 1 ? '迟到打卡' : '早退打卡'}
      frozen={busy}
      onClose={close}
      footer={
        <BottomBar>
          <Button kind="quiet" title="返回" onPress={close} />
          <Button title="确认" busy={busy} onPress={confirm} />
        </BottomBar>
      }
    >
      <NoteField autoFocus label="原因" placeholder="输入原因" lines={5} value={note} onChange={setNote} />
    </Sheet>
  );
}
