import { floatEq4, toFixed } from '@/core/numbers';
import type { GoodsUnit } from '@/core/units';

export interface UnitPrice {
  goodsId: number;
  unit: string;
  price: number;
}

/** Prices of one goods item: what the customer paid the last time in a unit, and what everybody pays. */
interface GoodsPrices {
  previous: readonly UnitPrice[];
  defaults: readonly UnitPrice[];
}

/** The units of one goods item with what the customer pays: as the last time, else the default price. */
export function customerUnits(
  basicUnit: string,
  stored: readonly GoodsUnit[],
  { previous, defaults }: GoodsPrices,
): GoodsUnit[] {
  const units = [{ unitName: basicUnit, value: 1 }, ...stored]
    .filter(
      ({ unitName, value }, place, all) =>
        all.findIndex((other) => other.unitName === unitName && other.value === value) === place,
    )
    .sort((a, b) => a.value - b.value);
  const paid = [...previous].sort((a, b) => (a.unit < b.unit ? -1 : a.unit > b.unit ? 1 : 0));
  const [last] = paid;
  const lastValue = last && units.find(({ unitName }) => unitName === last.unit)?.value;
  const priced = units.map((one) => {
    const same = ({ unit }: UnitPrice) => unit === one.unitName;
    const unitPrice =
      last && lastValue
        ? toFixed((last.price * one.value) / lastValue, 4)
        : (paid.find(same) ?? defaults.find(same))?.price;
    return { ...one, unitPrice };
  });
  const basic = priced.find(({ unitName }) => unitName === basicUnit)?.unitPrice;
  return priced.map((one) =>
    (one.unitPrice ?? 0) < floatEq4 && basic !== undefined
      ? { ...one, unitPrice: toFixed(basic * one.value, 4) }
      : one,
  );
}
