import { PickerCell } from '@/core/ui';
import { type Industry, type Merchant, merchantField } from '../../rules/merchant';

interface Props {
  merchant: Merchant;
  industries: readonly Industry[];
  onChange: (merchant: Merchant) => void;
  /** The merchant types whose field carries the mark. */
  required: readonly number[];
}

/** The row that belongs to the company's merchant type. */
export function MerchantRow({ merchant, industries, onChange, required }: Props) {
  const field = merchantField(merchant, industries);
  if (!field) return null;
  const { label, value, options, pick } = field;
  return (
    <PickerCell
      key={label}
      label={label}
      required={required.includes(merchant.type ?? 0)}
      options={options}
      value={value === undefined ? undefined : String(value)}
      onPick={(chosen) => onChange({ ...merchant, ...pick(chosen) })}
    />
  );
}
