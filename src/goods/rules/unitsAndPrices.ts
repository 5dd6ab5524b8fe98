import { toFixed } from '@/core/numbers';
import type { CompanyGoods, GoodsPrice, GoodsUnitEntry, PriceType, Typed } from './goodsTypes';

/** The part of a goods record that its units and prices live in. */
export type Priced = Pick<CompanyGoods, 'unit' | 'companyGoodsUnitsList' | 'goodsPriceVoList'>;

/** The changed record, or the reason why nothing changes. */
export type Change = { goods: Priced; refused?: undefined } | { refused: string };

const notANumber = '请输入正确的数字！';

const unitsOf = (goods: Priced) => goods.companyGoodsUnitsList ?? [];
const pricesOf = (goods: Priced) => goods.goodsPriceVoList ?? [];

/** What a typed number is kept as; nothing for a text that is none. The point of .5 counts as empty until the 5 comes. */
export function keptNumber(text: string): string | undefined {
  if (text === '.') return '';
  return Number.isNaN(Number(text)) ? undefined : text;
}

/** The price of one unit that holds `value` basic units, from the basic unit's price. */
function derivedPrice(value: Typed | undefined, basicPrice: Typed | undefined): number {
  return toFixed(Number(value || 0) * Number(basicPrice || 0));
}

export function priceOf(
  goods: Priced,
  priceTypeId: number,
  unit: string | undefined,
): GoodsPrice | undefined {
  return pricesOf(goods).find((price) => price.priceTypeId === priceTypeId && price.unit === unit);
}

/** A stored unit list with the basic unit at its head; without a basic unit there are no units. */
export function withBasicUnitFirst(
  unit: string | undefined,
  units: readonly GoodsUnitEntry[] = [],
): GoodsUnitEntry[] {
  if (!unit) return [];
  const basic = units.find((entry) => entry.unitName === unit);
  return [{ ...basic, unitName: unit, value: 1 }, ...units.filter((entry) => entry.unitName !== unit)];
}

export function renameBaseUnit(goods: Priced, name: string): Change {
  const [first, ...extra] = unitsOf(goods);
  if (name && extra.some((entry) => entry.unitName === name)) {
    return { refused: `${name} 在多单位已存在，请修改或删除多单位！` };
  }
  const old = goods.unit ?? '';
  const hasBase = first !== undefined && first.unitName === old;
  const units = hasBase
    ? [{ ...first, unitName: name }, ...extra]
    : [{ unitName: name, value: 1 }, ...unitsOf(goods)];
  const prices = pricesOf(goods).map((price) => (price.unit === old ? { ...price, unit: name } : price));
  return { goods: { unit: name, companyGoodsUnitsList: units, goodsPriceVoList: prices } };
}

export function addExtraUnit(goods: Priced): Priced {
  return { ...goods, companyGoodsUnitsList: [...unitsOf(goods), { unitName: '', value: 1 }] };
}

function replaceUnit(goods: Priced, index: number, entry: GoodsUnitEntry): GoodsUnitEntry[] {
  return unitsOf(goods).map((old, place) => (place === index ? entry : old));
}

/** Gives the prices of `unit` the name and the derived prices of `entry`. */
function repriced(goods: Priced, unit: string | undefined, entry: GoodsUnitEntry): GoodsPrice[] {
  return pricesOf(goods).map((price) =>
    price.unit === unit
      ? {
          ...price,
          unit: entry.unitName,
          price: derivedPrice(entry.value, priceOf(goods, price.priceTypeId, goods.unit)?.price),
        }
      : price,
  );
}

/** Names the extra unit at this place of the list. `clash` is said when another unit has the name already. */
export function renameExtraUnit(
  goods: Priced,
  index: number,
  name: string,
  context: { goodsId: number; priceTypes: readonly PriceType[]; clash: string },
): Change {
  const old = unitsOf(goods)[index];
  if (!old) return { goods };
  if (name && unitsOf(goods).some((entry, place) => place !== index && entry.unitName === name)) {
    return { refused: context.clash };
  }
  const entry = { ...old, unitName: name };
  const prices = old.unitName
    ? repriced(goods, old.unitName, entry)
    : [
        ...pricesOf(goods),
        ...context.priceTypes.map(({ id, name: priceTypeName }) => ({
          goodsId: context.goodsId,
          priceTypeId: id,
          priceTypeName,
          unit: name,
          price: derivedPrice(entry.value, priceOf(goods, id, goods.unit)?.price),
        })),
      ];
  return {
    goods: { ...goods, companyGoodsUnitsList: replaceUnit(goods, index, entry), goodsPriceVoList: prices },
  };
}

export function setUnitValue(goods: Priced, index: number, text: string): Change {
  const value = keptNumber(text);
  if (value === undefined) return { refused: notANumber };
  const old = unitsOf(goods)[index];
  if (!old) return { goods };
  const entry = { ...old, value };
  return {
    goods: {
      ...goods,
      companyGoodsUnitsList: replaceUnit(goods, index, entry),
      goodsPriceVoList: repriced(goods, old.unitName, entry),
    },
  };
}

export function setUnitPrice(
  goods: Priced,
  { goodsId, type, unit }: { goodsId: number; type: PriceType; unit?: string },
  text: string,
): Change {
  const typed = keptNumber(text);
  if (typed === undefined) return { refused: notANumber };
  const set = (prices: GoodsPrice[], name: string | undefined, price: Typed): GoodsPrice[] => {
    const place = prices.findIndex((entry) => entry.priceTypeId === type.id && entry.unit === name);
    if (place >= 0) return prices.map((entry, index) => (index === place ? { ...entry, price } : entry));
    return [...prices, { goodsId, price, priceTypeId: type.id, priceTypeName: type.name, unit: name }];
  };
  let prices = set(pricesOf(goods), unit, typed);
  if (unit === goods.unit) {
    for (const entry of unitsOf(goods).slice(1)) {
      prices = set(prices, entry.unitName, derivedPrice(entry.value, typed));
    }
  }
  return { goods: { ...goods, goodsPriceVoList: prices } };
}

/** Removes the extra unit at this place; the prices of its name go with it. */
export function deleteExtraUnit(goods: Priced, index: number): Priced {
  const gone = unitsOf(goods)[index];
  return {
    ...goods,
    companyGoodsUnitsList: unitsOf(goods).filter((_, place) => place !== index),
    goodsPriceVoList: pricesOf(goods).filter((price) => price.unit !== gone?.unitName),
  };
}

export function dropUnnamedUnits(goods: Priced): Priced {
  const [first, ...extra] = unitsOf(goods);
  if (!first) return goods;
  return {
    ...goods,
    companyGoodsUnitsList: [first, ...extra.filter((entry) => entry.unitName?.trim())],
    goodsPriceVoList: pricesOf(goods).filter((price) => price.unit),
  };
}

/** Percent earned over the cost price; over 1 when there is no cost price. */
export function margin(basicPrice: Typed | undefined, cost: Typed | undefined): number {
  const costs = Number(cost || 0);
  return toFixed(((Number(basicPrice || 0) - costs) / (costs || 1)) * 100);
}

/** Names and values share one tally: the service reads a unit by either. */
export function repeatsUnits(units: readonly GoodsUnitEntry[] = []): boolean {
  const texts = units.flatMap((entry) => [String(entry.value), entry.unitName]);
  return new Set(texts).size < texts.length;
}

/** Whether an extra unit holds none of the basic one: nothing could be counted in it. */
export const hasEmptyUnit = (units: readonly GoodsUnitEntry[] = []): boolean =>
  units.slice(1).some(({ unitName, value }) => Boolean(unitName?.trim()) && !(Number(value) > 0));

/** The prices worth sending: one for each price type and unit that still exist, an empty price as 0. */
export function priceListForSave(goods: Priced, priceTypes: readonly PriceType[]): GoodsPrice[] {
  return priceTypes.flatMap((type) =>
    unitsOf(goods).flatMap((entry) => {
      const price = priceOf(goods, type.id, entry.unitName);
      return price ? [{ ...price, price: price.price || 0 }] : [];
    }),
  );
}
