import type { Fields } from '@/core/forms';
import { CellField, type CellFieldProps } from '@/core/ui';

type Kept = 'label' | 'required' | 'keyboard' | 'placeholder' | 'multiline' | 'readOnly';

export interface TextRow<Name extends string> extends Pick<CellFieldProps, Kept> {
  name: Name;
}

interface Props<Name extends string> {
  form: Fields<Record<Name, string>>;
  rows: readonly TextRow<Name>[];
  /** Where the return key of the last row leads. */
  then?: Name;
}

/** Typed rows of a form; the return key leads from each to the next. */
export function TextRows<Name extends string>({ form, rows, then }: Props<Name>) {
  return rows.map(({ name, ...row }, index) => {
    const next = rows.slice(index + 1).find(({ readOnly }) => !readOnly)?.name ?? then;
    return <CellField key={name} {...row} {...form.field(name, next)} />;
  });
}
