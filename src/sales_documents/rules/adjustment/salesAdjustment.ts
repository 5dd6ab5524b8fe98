import type { NumberLike } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  fromOneListSale,
  type GoodsLine,
  priceChange,
  rounded,
  type SaleDocument,
  type SaleHeader,
  sumLines,
  unitsWhenSold,
  withHeader,
} from '@/documents/rules';

/** A stored price adjustment: what a customer owes more, or less, since goods were sold at another price. */
export interface SalesAdjustment extends SaleHeader {
  id?: number;
  code?: string;
  /** A value of `documentStatus`. */
  status?: number;
  paidMoney?: NumberLike;
  companyName?: string;
  companyPhone?: string;
  auditor?: string;
  auditTime?: string;
  /** The cash accounts come under either name. */
  accountList?: Partial<BusinessAccountEntry>[] | null;
  businessAccountList?: Partial<BusinessAccountEntry>[] | null;
  itemList?: GoodsLine[];
}

export function accountsOf({ accountList, businessAccountList }: SalesAdjustment) {
  return (accountList?.length ? accountList : businessAccountList) ?? [];
}

/** Gifts cost nothing before and after. */
export function adjustmentTotals(document: SaleDocument): SaleDocument {
  const counted = document.sales.filter(({ goodsId, gift }) => goodsId && gift !== 1);
  const { quantity, amount } = sumLines(counted, priceChange);
  return withHeader(document, rounded({ totalNumber: quantity, totalAmount: amount }, 8));
}

export function openedAdjustment(stored: SalesAdjustment): SaleDocument {
  const { itemList, accountList: _, businessAccountList: __, ...header } = stored;
  // A unit that the goods have lost is priced as the line was sold, as all units are.
  const lines = itemList?.map((line) => ({
    ...line,
    gus: unitsWhenSold({ ...line, reservedNumber5: line.reservedNumber3 }),
  }));
  return fromOneListSale(header, lines, accountsOf(stored));
}
