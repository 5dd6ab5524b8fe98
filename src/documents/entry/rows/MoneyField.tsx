import type { NumberLike } from '@/core/numbers';
import { CellField, Field } from '@/core/ui';
import { typedAmount } from '../../rules/amounts/money';
import type { DocumentField } from '../../rules/checks/spokenFailure';
import { useRefusedFor } from './saveRefused';

interface Props {
  label: string;
  /** By which a refused save of a document finds it. */
  name?: DocumentField;
  required?: boolean;
  value: NumberLike;
  placeholder?: string;
  narrow?: boolean;
  /** The caption stands above the box, for several fields side by side. */
  above?: boolean;
  readOnly?: boolean;
  error?: string;
  autoFocus?: boolean;
  /** Money may also go the other way: the keyboard has a minus. */
  signed?: boolean;
  /** Whether a typed text is taken, and says so where it is not. Without it the field keeps what can be an amount. */
  takes?: (text: string) => boolean;
  onChange: (text: string) => void;
}

/** A typed amount. One that the document worked out itself and that came to 0 leaves the field empty. */
export function MoneyField({ name, value, narrow, above, signed, takes, onChange, ...field }: Props) {
  const Box = above ? Field : CellField;
  const refused = useRefusedFor(name, value);
  return (
    <Box
      {...field}
      error={field.error ?? refused?.mark ?? refused?.text}
      {...(!above && { narrow })}
      keyboard={signed ? 'signed' : 'decimal'}
      value={value === 0 && !field.readOnly ? '' : `${value ?? ''}`}
      onChangeText={(text) => {
        if (!takes) onChange(typedAmount(text));
        else if (takes(text)) onChange(text);
      }}
    />
  );
}
