import { Field } from '@/core/ui';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { canSwitchUnit, pricedAt, saleTotalsOf, soldIn } from '../rules/lines/saleLine';
import { numberText, type QuantityRow } from '../rules/quantities/quantityRow';
import { fieldText } from './fieldText';
import { useUnitMenu } from './useUnitMenu';

export interface PriceFieldProps {
  goods: GoodsLine;
  rows: readonly QuantityRow[];
  onChange: (goods: GoodsLine, rows: readonly QuantityRow[]) => void;
}

/** The price per sale unit; another unit brings its own price and counts the rows anew. */
export function SalePriceField({ goods, rows, onChange }: PriceFieldProps) {
  const switchUnit = useUnitMenu(goods.gus, goods.saleUnit, (unit) => {
    const sold = soldIn(goods, unit);
    onChange(
      sold,
      rows.map((row) => ({ ...row, ...saleTotalsOf(sold, row) })),
    );
  });
  return (
    <Field
      label="价格："
      required
      keyboard="decimal"
      value={fieldText(goods.saleUnitPrice)}
      unit={`/${goods.saleUnit ?? ''}`}
      onUnitPress={canSwitchUnit(goods) ? switchUnit : undefined}
      onChangeText={(text) => onChange(pricedAt(goods, numberText(text)), rows)}
    />
  );
}
