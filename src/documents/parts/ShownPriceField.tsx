import { Field } from '@/core/ui';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { canSwitchUnit } from '../rules/lines/saleLine';
import { useUnitMenu } from './useUnitMenu';

interface Props {
  label: string;
  goods: GoodsLine;
  /** Without it the unit stays. */
  onUnit?: (unit: string) => void;
}

/** `ShownPrice` in a row of fields. */
export function ShownPriceField({ label, goods, onUnit }: Props) {
  const { saleUnitPrice, saleUnit, gus } = goods;
  const switchUnit = useUnitMenu(gus, saleUnit, onUnit);
  return (
    <Field
      label={label}
      readOnly
      keyboard="decimal"
      value={`${saleUnitPrice || 0}`}
      unit={saleUnit ? `/${saleUnit}` : undefined}
      onUnitPress={onUnit && canSwitchUnit(goods) ? switchUnit : undefined}
    />
  );
}
