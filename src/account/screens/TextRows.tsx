import type { Fields } from '@/core/forms';
import { CellField, type CellFieldProps } from '@/core/ui';

type Kept = 'label' | 'required' | 'keyboard' | 'placeholder' | 'multiline' | 'readOnly';

export interface TextRow<Name extends string> extends Pick<CellFieldProps, Kept> {
  name: Name;
}

interface Props<Name extends string> {
  form: Fields<Record<Name, string>>;
  rows: readonly TextRow<Name>[];
}

/** Typed rows of a form; the return key leads from each to the next. */
export function TextRows<Name extends string>({ form, rows }: Props<Name>) {
  return rows.map(({ name, ...row }, index) => (
    <CellField key={name} {...row} {...form.field(name, rows[index + 1]?.name)} />
  ));
}
