import { useState } from 'react';
import { Cell } from './Cell';
import type { ColumnOption } from './Column';
import { ColumnPicker } from './ColumnPicker';

export interface PickerCellProps<Value> {
  label: string;
  required?: boolean;
  options: readonly ColumnOption<Value>[];
  value?: Value;
  onPick: (value: Value) => void;
}

/** One row of a form whose value is chosen from a single column. */
export function PickerCell<Value extends string | number>({
  label,
  required,
  options,
  value,
  onPick,
}: PickerCellProps<Value>) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Cell
        label={label}
        required={required}
        value={options.find((option) => option.value === value)?.label}
        placeholder="请选择"
        onPress={() => setOpen(true)}
      />
      <ColumnPicker
        visible={open}
        title={label}
        options={options}
        value={value}
        onPick={onPick}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
