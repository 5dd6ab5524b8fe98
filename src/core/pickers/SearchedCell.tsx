import { useState } from 'react';
import { Cell } from '../ui';
import type { Choice } from './records';
import { SearchedPicker, type SearchedPickerProps } from './SearchedPicker';

interface Props<Row extends Choice> extends SearchedPickerProps<Row> {
  label: string;
  required?: boolean;
  /** How the chosen record reads. */
  value?: string;
}

/** One row of a form whose value is a record that the service searches for. */
export function SearchedCell<Row extends Choice>({ label, required, value, ...picker }: Props<Row>) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Cell
        label={label}
        required={required}
        value={value}
        placeholder="请选择"
        onPress={() => setOpen(true)}
      />
      {open && <SearchedPicker {...picker} onClose={() => setOpen(false)} />}
    </>
  );
}
