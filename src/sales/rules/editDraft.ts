import { numberOf } from '@/core/numbers';
import {
  type AccountRow,
  accountRow,
  emptySale,
  fromWireLine,
  type GoodsLine,
  listOf,
  type SaleDocument,
  type SaleHeader,
  type SaleLines,
  sumLines,
} from '@/documents/rules';
import { type DraftTerms, draftTerms, fromDraftTerms } from './draftTerms';

/** A stored order as the service returns it. */
export interface StoredSalesOrder extends SaleHeader {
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

/** The changes to a stored order as the device keeps them. */
export interface SalesOrderEditDraft extends DraftTerms {
  /** The order as it was loaded. */
  C?: SaleHeader;
  P1?: GoodsLine[];
  /** Returned lines, where the order has some. */
  P2?: GoodsLine[];
  P3?: GoodsLine[];
  P33?: GoodsLine[];
  B?: SaleHeader;
  MI: number;
  MN?: string;
}

export interface LoadedOrder {
  /** The header as loaded: what a booked order must go on owing. */
  loaded: SaleHeader;
  order: SaleDocument;
}

/** The service counts gifts into the total quantity; on screen they stand apart. */
export function fromStored(stored: StoredSalesOrder): LoadedOrder {
  const { saleBusinessItemVoList = [], businessAccountList, ...header } = stored;
  const lines: SaleLines = { sales: [], returns: [], gifts: [], promotionGifts: [] };
  for (const line of saleBusinessItemVoList.map(fromWireLine)) lines[listOf(line)].push(line);
  const addProNumber = sumLines([...lines.gifts, ...lines.promotionGifts]).quantity;
  const loaded = { ...header, totalNumber: numberOf(header.totalNumber) - addProNumber, addProNumber };
  const rows = businessAccountList?.length ? businessAccountList : [{ money: 0 }];
  return {
    loaded,
    order: {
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

export function editDraft(loaded: SaleHeader, order: SaleDocument): SalesOrderEditDraft {
  return {
    C: loaded,
    P1: order.sales,
    P2: order.returns,
    P3: order.gifts,
    P33: order.promotionGifts,
    B: order.header,
    MI: order.customerId,
    MN: order.header.merchantName,
    ...draftTerms(order),
  };
}

export function fromEditDraft(draft: SalesOrderEditDraft): LoadedOrder {
  const { C = {}, P1 = [], P2 = [], P3 = [], P33 = [], B = {}, MI, MN } = draft;
  const order = emptySale();
  return {
    loaded: C,
    order: {
      ...order,
      ...fromDraftTerms(draft, order),
      sales: P1,
      returns: P2,
      gifts: P3,
      promotionGifts: P33,
      header: { ...B, merchantName: MN },
      customerId: MI,
    },
  };
}
