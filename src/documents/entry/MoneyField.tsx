import type { NumberLike } from '@/core/numbers';
import { CellField } from '@/core/ui';
import { typedAmount } from '../rules';

interface Props {
  label: string;
  value: NumberLike;
  placeholder?: string;
  narrow?: boolean;
  autoFocus?: boolean;
  /** Money may also go the other way: the keyboard has a minus. */
  signed?: boolean;
  onChange: (text: string) => void;
}

/** A typed amount. One that the document worked out itself and that came to 0 leaves the field empty. */
export function MoneyField({ label, value, placeholder, narrow, autoFocus, signed, onChange }: Props) {
  return (
    <CellField
      label={label}
      keyboard={signed ? 'signed' : 'decimal'}
      narrow={narrow}
      autoFocus={autoFocus}
      value={value === 0 ? '' : `${value ?? ''}`}
      placeholder={placeholder}
      onChangeText={(text) => onChange(typedAmount(text))}
    />
  );
}
