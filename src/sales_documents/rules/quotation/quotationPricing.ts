import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import type { PriceEntry } from '@/documents/rules';

export interface PricedGoods {
  unit?: string | null;
  /** Per `unit`; as typed, or a number where it follows from the price type. */
  price?: NumberLike;
  /** Per basic unit, as is `retailPrice`. */
  arrivePrice?: NumberLike;
  retailPrice?: NumberLike;
  /** Missing where the service gave none with a stored line. */
  priceList?: readonly PriceEntry[] | null;
  prePrice?: NumberLike;
  /** What is left of the price, and what is left to the shop: 0.25 is a quarter. */
  saleRatio?: NumberLike;
  reatilRatio?: NumberLike;
}

/** On which prices a quotation is built, and at how many percent. */
interface QuotationTerms {
  customerLevelId?: number;
  discount?: NumberLike;
}

const noEntry: PriceEntry = {};

export const entriesOfType = ({ priceList }: PricedGoods, { customerLevelId }: QuotationTerms) =>
  (priceList ?? []).filter(({ priceTypeId }) => Number(priceTypeId) === Number(customerLevelId));

export const priceEntryOf = (goods: PricedGoods, terms: QuotationTerms): PriceEntry =>
  entriesOfType(goods, terms).find(({ unit }) => unit === goods.unit) ?? noEntry;

const isEmpty = (value: NumberLike) => value === undefined || value === null || value === '';

function marginsOf({ price, arrivePrice, retailPrice }: PricedGoods, { number }: PriceEntry) {
  const asked = Number(price ?? 0);
  const retail = numberOf(retailPrice);
  const cost = numberOf(arrivePrice) * numberOf(number);
  return {
    saleRatio: asked === 0 ? 0 : toFixed((asked - cost) / (asked > 0 ? asked : 1)),
    reatilRatio:
      retail === 0 ? 0 : toFixed((retail - asked / (numberOf(number) || 1)) / (retail > 0 ? retail : 1)),
  };
}

/** The goods at the price of one entry, less or more by the discount. */
export function pricedFrom<Goods extends PricedGoods>(
  goods: Goods,
  entry: PriceEntry,
  { discount }: QuotationTerms,
): Goods {
  const percent = isEmpty(discount) ? 100 : Number(discount);
  const price = toFixed((percent * numberOf(entry.price)) / 100);
  const priced = { ...goods, price, prePrice: entry.price };
  return { ...priced, ...marginsOf(priced, entry) };
}

/** Without a price list nothing is known that a price could follow from: the goods stays as it is. */
export function repriced<Goods extends PricedGoods>(goods: Goods, terms: QuotationTerms): Goods {
  return goods.priceList ? pricedFrom(goods, priceEntryOf(goods, terms), terms) : goods;
}

/** The margins that follow from a price typed by hand. */
export function withMargins<Goods extends PricedGoods>(goods: Goods, terms: QuotationTerms): Goods {
  return goods.priceList ? { ...goods, ...marginsOf(goods, priceEntryOf(goods, terms)) } : goods;
}

/** The account period that a discount above 100 percent stands for, without the noise of binary fractions. */
export const periodOfDiscount = (discount: NumberLike) =>
  Math.max(0, toFixed(10 * (numberOf(discount) - 100), 8));

/** Whole percent; a half goes up. */
export const discountOfPeriod = (period: NumberLike) => Math.round(100 + numberOf(period) / 10);
