import { PickerCell } from '@/core/ui';
import { useIndustries } from '@/core/useIndustries';
import { type Merchant, merchantField } from '../../rules/merchant';

interface Props {
  merchant: Merchant;
  onChange: (merchant: Merchant) => void;
  /** The merchant types whose field carries the mark. */
  required: readonly number[];
}

/** The row that belongs to the company's merchant type. */
export function MerchantRow({ merchant, onChange, required }: Props) {
  const field = merchantField(merchant, useIndustries());
  if (!field) return null;
  const { label, value, name, options, pick } = field;
  return (
    <PickerCell
      key={label}
      label={label}
      required={required.includes(merchant.type ?? 0)}
      options={options}
      value={value === undefined ? undefined : String(value)}
      name={name}
      onPick={(chosen) => onChange({ ...merchant, ...pick(chosen) })}
    />
  );
}
