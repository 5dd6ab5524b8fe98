import type { GoodsUnit } from '@/core/units';

export interface UnitPrice {
  goodsId: number;
  unit: string;
  price: number;
}

interface Goods {
  goodsId: number;
  /** The basic unit. */
  unit: string;
}

/** A lower price counts as none. */
const least = 0.0001;

/** The units of one goods item with what the customer pays: as the last time, else the default price. */
export function customerUnits(
  { goodsId, unit }: Goods,
  larger: readonly GoodsUnit[],
  previous: readonly UnitPrice[],
  defaults: readonly UnitPrice[],
): GoodsUnit[] {
  const units = [{ unitName: unit, value: 1 }, ...larger]
    .filter(
      ({ unitName, value }, index, all) =>
        all.findIndex((other) => other.unitName === unitName && other.value === value) === index,
    )
    .sort((a, b) => a.value - b.value);
  const own = previous
    .filter((price) => price.goodsId === goodsId)
    .sort((a, b) => (a.unit < b.unit ? -1 : 1));
  const [last] = own;
  const lastValue = last && units.find(({ unitName }) => unitName === last.unit)?.value;
  const priced = units.map((one) => {
    const same = (price: UnitPrice) => price.goodsId === goodsId && price.unit === one.unitName;
    const unitPrice =
      last && lastValue
        ? (last.price * one.value) / lastValue
        : (own.find(same) ?? defaults.find(same))?.price;
    return { ...one, unitPrice };
  });
  const basic = priced.find(({ unitName }) => unitName === unit)?.unitPrice;
  return priced.map((one) =>
    (one.unitPrice ?? 0) < least && basic !== undefined ? { ...one, unitPrice: basic * one.value } : one,
  );
}
