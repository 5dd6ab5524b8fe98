import { useState } from 'react';
import { Cell } from '../Cell';
import { DatePicker } from './DatePicker';

interface Props {
  label: string;
  required?: boolean;
  /** yyyy-MM-dd; what stands behind the day is left out. */
  value?: string | null;
  onPick: (date: string) => void;
}

/** One row of a form whose value is a day. */
export function DateCell({ label, required, value, onPick }: Props) {
  const [open, setOpen] = useState(false);
  const day = value?.slice(0, 10);
  return (
    <>
      <Cell
        label={label}
        required={required}
        value={day}
        placeholder="请选择"
        onPress={() => setOpen(true)}
      />
      <DatePicker visible={open} title={label} value={day} onPick={onPick} onClose={() => setOpen(false)} />
    </>
  );
}
