import { type ReactElement, useState } from 'react';
import { Cell } from './Cell';
import { toast } from './overlay/toast';
import { Sheet } from './sheets/Sheet';

interface Props {
  label: string;
  value?: string;
  required?: boolean;
  /** Only shows what was chosen. */
  fixed?: boolean;
  /** What has to be chosen before; said instead of opening the picker. */
  missing?: string;
  /** What the plus opens over the whole screen. */
  picker: (close: () => void) => ReactElement;
}

/** A row of a form whose plus opens a picker. */
export function PlusRow({ label, value, required, fixed, missing, picker }: Props) {
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Cell
        label={label}
        required={required}
        value={value}
        plus={!fixed}
        onPress={fixed ? undefined : () => (missing ? toast.fail(missing, 1000) : setOpen(true))}
      />
      <Sheet visible={open} height={1} onClose={close}>
        {open && picker(close)}
      </Sheet>
    </>
  );
}
