import { numberOf } from '@/core/numbers';
import { accountRow } from '../amounts/accountRow';
import type { AccountRow } from '../amounts/moneyTypes';
import { saleAmount, sumLines } from '../amounts/sumLines';
import type { GoodsLine } from '../lines/goodsLine';
import { listOf } from './lineChanges';
import type { SaleDocument, SaleHeader, SaleLines } from './saleDocument';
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

export interface LoadedSale {
  /** The header as loaded: what a booked document must go on owing. */
  loaded: SaleHeader;
  document: SaleDocument;
}

/** The service counts gifts into the total quantity; on screen they stand apart. */
export function fromStoredSale(stored: StoredSale): LoadedSale {
  const { saleBusinessItemVoList = [], businessAccountList, ...header } = stored;
  const lines: SaleLines = { sales: [], returns: [], gifts: [], promotionGifts: [] };
  for (const line of saleBusinessItemVoList.map(fromWireLine)) lines[listOf(line)].push(line);
  const addProNumber = sumLines([...lines.gifts, ...lines.promotionGifts], saleAmount).quantity;
  const loaded = { ...header, totalNumber: numberOf(header.totalNumber) - addProNumber, addProNumber };
  const rows = businessAccountList?.length ? businessAccountList : [{ money: 0 }];
  return {
    loaded,
    document: {
      ...lines,
      header: loaded,
      customerId: stored.merchantId,
      account: {},
      promotions: [],
      saleStyle: stored.saleStyle ?? 1,
      settlement: stored.settlement ?? 2,
      departmentLocked: Boolean(stored.departId),
      invoice: stored.invoice === 1,
      accounts: rows.map((row) => accountRow(row)),
    },
  };
}
