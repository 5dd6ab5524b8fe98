import { Field, FieldRow, Group, space } from '@/core/ui';
import type { MarginFilter as Filter } from './useMarginFilter';

/** Looks for lines that were sold too cheap or too dear. */
export function MarginFilter({ bounds, type }: Filter) {
  const bound = (name: keyof Filter['bounds'], label: string) => (
    <Field
      label={label}
      unit="%"
      placeholder="0"
      value={bounds[name]}
      onChangeText={(text) => type(name, text)}
    />
  );
  return (
    <Group inset={space.m}>
      <FieldRow columns={2}>
        {bound('lowGross', '产品筛选：')}
        {bound('upGross', '≤毛利率≤')}
      </FieldRow>
    </Group>
  );
}
