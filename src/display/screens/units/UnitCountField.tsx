import type { NumberLike } from '@/core/numbers';
import { Field, toast } from '@/core/ui';
import { mostUnits, typedCount } from '../../rules/units';

interface Props {
  required?: boolean;
  placeholder?: string;
  value: NumberLike;
  onChange: (count: string) => void;
}

/** How many displays of one form a store shows. */
export function UnitCountField({ value, onChange, ...field }: Props) {
  return (
    <Field
      {...field}
      label="陈列数量"
      keyboard="number"
      value={String(value ?? '')}
      onChangeText={(text) => {
        const count = typedCount(text);
        if (Number(count) > mostUnits) toast.fail(`陈列数量不能大于${mostUnits}！`);
        else onChange(count);
      }}
    />
  );
}
