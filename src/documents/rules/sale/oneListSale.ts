import { accountRow } from '../amounts/accountRow';
import type { BusinessAccountEntry } from '../amounts/moneyTypes';
import type { GoodsLine } from '../lines/goodsLine';
import { emptySale } from './emptySale';
import { worthOf } from './isUntouched';
import { type SaleDocument, type SaleHeader, storedHeader } from './saleDocument';
import { fromWireLine } from './wireLine';

/** A stored return or price adjustment under work: all its lines stand in one list, gifts too. */
export function fromOneListSale(
  stored: SaleHeader & { saleStyle?: number },
  lines: readonly GoodsLine[] = [],
  accounts: readonly Partial<BusinessAccountEntry>[] = [],
): SaleDocument {
  const empty = emptySale();
  const header = storedHeader(stored);
  const sales = lines.map(fromWireLine);
  return {
    ...empty,
    header,
    sales,
    stored: { header, promotionGifts: [], worth: worthOf({ sales, returns: [] }) },
    customerId: header.merchantId ?? 0,
    // Nothing on these documents is paid from the customer's balances.
    account: {},
    saleStyle: header.saleStyle ?? empty.saleStyle,
    departmentLocked: Boolean(header.departId),
    accounts: accounts.length > 0 ? accounts.map((row) => accountRow(row)) : empty.accounts,
  };
}

/** The document for another customer, whose terms decide nothing but who sells to him. */
export function withCustomer(
  document: SaleDocument,
  { id, name }: { id: number; name?: string },
): SaleDocument {
  return {
    ...document,
    customerId: id,
    header: { ...document.header, merchantId: id, merchantName: name },
  };
}
