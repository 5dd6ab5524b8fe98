import { Field } from '@/core/ui';
import { numberText } from '../rules/quantities/quantityRow';
import { priceText } from './fieldText';
import type { PriceFieldProps } from './SalePriceField';

/** The price of a basic unit, for all rows of the goods. */
export function BasicPriceField({ goods, rows, onChange }: PriceFieldProps) {
  return (
    <Field
      label="价格："
      required
      keyboard="decimal"
      placeholder="价格"
      value={priceText(goods.priceValue)}
      unit={goods.unitValue ? `/${goods.unitValue}` : undefined}
      onChangeText={(text) => {
        const price = numberText(text);
        onChange({ ...goods, priceValue: price, price }, rows);
      }}
    />
  );
}
