/*
 * Lets the user pick an industry from the loaded ones and hands the whole changed list back to the
 * form, which keeps it.
 */
import { mapChoices } from '@/core/choices';
import { PickerCell } from '@/core/ui';
import { useIndustries } from '@/core/useIndustries';
import type { MerchantRecord } from '../../rules/merchantForm';

interface Props {
  list?: MerchantRecord['industryTypeList'];
  onChange: (list: NonNullable<MerchantRecord['industryTypeList']>) => void;
}

/** Changes the first industry; others that the record names stay. */
export function IndustryRow({ list = [], onChange }: Props) {
  const industries = useIndustries(1000);
  const [first, ...others] = list;
  return (
    <PickerCell
      label="行业分类"
      options={mapChoices(industries, ({ id, name }) => ({ value: String(id), label: name }))}
      value={first && String(first.id)}
      name={first?.name}
      onPick={(id) => {
        // Stored ids may be numbers while the picker works with text, so both sides are compared
        // as text. An id that is not among the industries gets an empty name.
        const name = industries.find((one) => String(one.id) === id)?.name ?? '';
        onChange([{ ...first, id, name }, ...others]);
      }}
    />
  );
}
