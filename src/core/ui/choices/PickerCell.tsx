import { useState } from 'react';
import type { Choices } from '../../choices';
import { Cell } from '../Cell';
import type { ColumnOption } from './Column';
import { ColumnPicker } from './ColumnPicker';

interface Props<Value> {
  label: string;
  required?: boolean;
  options: Choices<ColumnOption<Value>>;
  value?: Value;
  /** The value's name as the record has it, for while the choices are not there. */
  name?: string;
  /** Shows the value without a choice. */
  locked?: boolean;
  onPick: (value: Value) => void;
}

/** One row of a form whose value is chosen from a single column. */
export function PickerCell<Value extends string | number>({
  label,
  required,
  options,
  value,
  name,
  locked = false,
  onPick,
}: Props<Value>) {
  const [open, setOpen] = useState(false);
  // Records bring their codes as numbers or as text.
  const chosen = options.find((option) => String(option.value) === String(value));
  return (
    <>
      <Cell
        label={label}
        required={required}
        value={chosen?.label ?? name}
        placeholder="请选择"
        disabled={locked}
        arrow={!locked}
        onPress={() => setOpen(true)}
      />
      <ColumnPicker
        visible={open}
        title={label}
        options={options}
        value={chosen?.value}
        // The same choice again must not empty what depends on it.
        onPick={(value) => value !== chosen?.value && onPick(value)}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
