import { numberOf } from '@/core/numbers';
import { converUnit } from '@/core/units';
import type { GoodsLine } from './goodsLine';

/** A purchase line on its card: what the user typed stays as long as it means the same quantity. */
export function withPurchaseUnits(line: GoodsLine): GoodsLine {
  const units = converUnit(line);
  const typed = line.basicNumberValue;
  const same = Boolean(typed) && Math.trunc(numberOf(typed)) === Math.trunc(numberOf(units.basicNumberValue));
  return {
    ...line,
    basicNumberValue: same ? typed : units.basicNumberValue,
    numberStr: units.numberStr,
    unitValue: line.unitValue ?? units.unitValue,
    number: line.number ?? units.number,
    priceValue: line.priceValue ?? units.priceValue,
    unitType: line.unitType ?? units.unitType,
  };
}
