import { useLock } from '@/core/forms';
import { BottomBar, Button, Sheet, useMeantTap } from '@/core/ui';
import { useMadeFrom } from '@/core/useMadeFrom';
import { type CartLine, CartLineForm, refuseUncounted } from '@/documents';

interface Props {
  /** The line as it opens: the cart's own or a new one. */
  line: CartLine;
  /** Puts the edited line into the cart; whoever gives it closes the pop-up when the service has taken it. */
  onSave: (line: CartLine) => Promise<unknown>;
  onClose: () => void;
}

/** Count and unit of one goods. The cart changes only when they are confirmed. */
export function QuantityPopup({ line, onSave, onClose }: Props) {
  const [edited, setEdited] = useMadeFrom(line, (opened) => opened);
  const { run, busy } = useLock();
  const isMeant = useMeantTap(line);
  const save = () => {
    if (!refuseUncounted(edited)) void run(() => onSave(edited));
  };
  return (
    <Sheet
      visible
      frozen={busy}
      onClose={() => isMeant() && onClose()}
      footer={
        <BottomBar>
          <Button title="取消" kind="quiet" onPress={() => isMeant() && onClose()} />
          <Button title="确定" busy={busy} onPress={() => isMeant() && save()} />
        </BottomBar>
      }
    >
      <CartLineForm fitted line={edited} onChange={setEdited} onSubmit={save} />
    </Sheet>
  );
}
