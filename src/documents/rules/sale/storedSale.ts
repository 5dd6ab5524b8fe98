import { numberOf, toFixed } from '@/core/numbers';
import { type AccountRow, accountRow, type BusinessAccountEntry } from '../amounts/money';
import { saleAmount, sumLines } from '../amounts/sumLines';
import type { GoodsLine, SaleLine } from '../lines/goodsLine';
import {
  emptySale,
  type LineList,
  type SaleDocument,
  type SaleHeader,
  type SaleLines,
  storedHeader,
} from './saleDocument';
import { takesCash } from './saleFunds';
import { listOf } from './saleLines';
import { worthOf } from './saleSums';
import { fromWireLine } from './wireLine';

/** A stored sales document as the service returns it. */
export interface StoredSale extends SaleHeader {
  id: number;
  status?: number;
  merchantId: number;
  merchantName: string;
  saleStyle?: number;
  settlement?: number;
  invoice?: number;
  saleBusinessItemVoList?: GoodsLine[];
  businessAccountList?: Omit<AccountRow, 'key'>[] | null;
}

/** The service counts gifts into the total quantity; on screen they stand apart. `listFor` puts each line into its list. */
export function fromStoredSale(
  stored: StoredSale,
  listFor: (line: SaleLine) => LineList = listOf,
): SaleDocument {
  const { saleBusinessItemVoList = [], businessAccountList, ...header } = storedHeader(stored);
  const lines: SaleLines = { sales: [], returns: [], gifts: [], promotionGifts: [] };
  for (const line of saleBusinessItemVoList.map(fromWireLine)) lines[listFor(line)].push(line);
  const addProNumber = sumLines([...lines.gifts, ...lines.promotionGifts], saleAmount).quantity;
  const totalNumber = toFixed(numberOf(header.totalNumber) - addProNumber, 6);
  const loaded = { ...header, totalNumber, addProNumber };
  const settlement = header.settlement ?? 0;
  const cash = businessAccountList?.length ? businessAccountList : [{ money: 0 }];
  const accounts = cash.map((row) => accountRow(row));
  const shown = takesCash({ accounts, settlement, stored: { header: loaded } });
  return {
    ...lines,
    stored: { header: loaded, promotionGifts: lines.promotionGifts, worth: worthOf(lines) },
    header: loaded,
    customerId: header.merchantId,
    saleStyle: header.saleStyle ?? 0,
    settlement,
    departmentLocked: Boolean(header.departId),
    invoice: header.invoice === 1,
    accounts: shown ? accounts : [accountRow({ money: 0 })],
  };
}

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
