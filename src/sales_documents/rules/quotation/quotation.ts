import type { NumberLike } from '@/core/numbers';
import type { GoodsLine, PriceEntry } from '@/documents/rules';
import {
  discountOfPeriod,
  type PricedGoods,
  periodOfDiscount,
  pricedFrom,
  priceEntryOf,
  repriced,
} from './quotationPricing';

/** A price list that the company keeps for some of its customers. */
export interface Quotation {
  id?: number;
  name?: string;
  /** Id and name of the price type, whatever the fields are called. */
  customerLevelId?: number;
  customerLevel?: string;
  customerTypeId?: number;
  customerType?: string;
  /** Percent of the prices of that type. */
  discount?: NumberLike;
  accountPeriod?: NumberLike;
  /** 0 when it is closed. */
  valid?: number;
  createdTime?: string;
}

export type QuotationItem = GoodsLine & PricedGoods;

/** A line as the service gives it: its price list, if any, stands in `gus`. */
export interface StoredQuotationItem extends Omit<QuotationItem, 'gus' | 'key' | 'priceList'> {
  gus?: PriceEntry[];
}

/** A quotation under work. */
export interface QuotationDocument {
  header: Quotation;
  lines: QuotationItem[];
}

export const newQuotation = (): QuotationDocument => ({
  header: { discount: 100, accountPeriod: 0 },
  lines: [],
});

export interface StoredQuotation {
  header: Quotation;
  items: readonly StoredQuotationItem[];
}

/** Opening a quotation changes none of its prices. */
export const openedQuotation = ({ header, items }: StoredQuotation): QuotationDocument => ({
  header,
  lines: items.map(({ gus, ...line }, index) => ({ ...line, priceList: gus, key: `stored-${index}` })),
});

/** New terms price every line again, those with a price typed by hand too. */
export function withTerms(
  { header: old, lines }: QuotationDocument,
  terms: Pick<Quotation, 'customerLevelId' | 'discount' | 'accountPeriod'>,
): QuotationDocument {
  const header = { ...old, ...terms };
  return { header, lines: header.customerLevelId ? lines.map((line) => repriced(line, header)) : lines };
}

// Each of the two fields sets the other once: 100.5 percent stands for 5 days, but 5 days would stand for 101 percent.
export const withDiscount = (quotation: QuotationDocument, discount: string) =>
  withTerms(quotation, { discount, accountPeriod: periodOfDiscount(discount) });

export const withAccountPeriod = (quotation: QuotationDocument, accountPeriod: string) =>
  withTerms(quotation, { accountPeriod, discount: discountOfPeriod(accountPeriod) });

/** Adds the goods that the quotation does not hold yet, in whatever unit. */
export function withPicked({ header, lines }: QuotationDocument, picked: readonly QuotationItem[]) {
  const held = new Set(lines.map(({ goodsId }) => goodsId));
  const added = picked.filter(({ goodsId }) => !held.has(goodsId));
  return {
    header,
    lines: [
      ...lines,
      ...added.map((goods) => {
        const line = { ...goods, id: null, priceList: goods.priceList ?? [] };
        const entry = priceEntryOf(line, header);
        return { ...pricedFrom(line, entry, header), prePrice: entry.value };
      }),
    ],
  };
}

/** Another unit brings the price that its list says. */
export const inUnit = (line: QuotationItem, entry: PriceEntry, header: Quotation): QuotationItem =>
  entry.unit === line.unit ? line : pricedFrom({ ...line, unit: entry.unit }, entry, header);
