import X from 'lucide-react-native/icons/x';
import { BottomBar, Button, IconButton, Sheet } from '@/core/ui';
import type { CountedEntry, CountKind } from '../rules/datedRows/counting';
import { CountPanel } from '../scanPanels/CountPanel';

interface Props<Entry extends CountedEntry> {
  /** The lines of one goods; hidden without. */
  entries?: readonly Entry[];
  kind: CountKind;
  label: '盘点' | '清点';
  showStock: boolean;
  /** While they are being saved they can't be changed. */
  busy: boolean;
  onChange: (entries: Entry[]) => void;
  onSave: () => void;
  onCancel: () => void;
  /** Steps out of the sheet; the same as 取消 unless given. */
  onClose?: () => void;
}

/** Counts one goods by production date and batch. */
export function CountSheet<Entry extends CountedEntry>(props: Props<Entry>) {
  const { entries, kind, label, showStock, busy, onChange, onSave, onCancel, onClose = onCancel } = props;
  return (
    <Sheet
      visible={entries !== undefined}
      title={label}
      height={0.85}
      // A tap beside the sheet would drop what was typed.
      onClose={() => {}}
      onBack={onClose}
      frozen={busy}
      right={<IconButton icon={X} label="关闭" onPress={onClose} />}
      footer={
        <BottomBar>
          <Button kind="quiet" title="取消" onPress={onCancel} />
          <Button title="保存" busy={busy} onPress={onSave} />
        </BottomBar>
      }
    >
      <CountPanel
        entries={entries ?? []}
        onChange={onChange}
        kind={kind}
        label={label}
        showStock={showStock}
      />
    </Sheet>
  );
}
