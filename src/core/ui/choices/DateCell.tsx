import { useState } from 'react';
import { Cell } from '../Cell';
import { DatePicker } from './DatePicker';

interface Props {
  label: string;
  required?: boolean;
  mode?: 'date' | 'month' | 'year';
  /** yyyy-MM-dd, yyyy-MM for a month, yyyy for a year; what stands behind is left out. */
  value?: string | null;
  /** Shows the value without a choice. */
  locked?: boolean;
  onPick: (date: string) => void;
}

/** One row of a form whose value is a day, a month or a year. */
export function DateCell({ label, required, mode = 'date', value, locked = false, onPick }: Props) {
  const [open, setOpen] = useState(false);
  const shown = value?.slice(0, mode === 'date' ? 10 : 7);
  return (
    <>
      <Cell
        label={label}
        required={required}
        value={shown}
        placeholder={locked ? undefined : '请选择'}
        disabled={locked}
        arrow={!locked}
        onPress={() => setOpen(true)}
      />
      <DatePicker
        visible={open}
        mode={mode}
        title={label}
        value={shown}
        onPick={onPick}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
