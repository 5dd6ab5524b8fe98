import { randomString } from '@/core/numbers';
import {
  type AccountRow,
  accountRow,
  emptyPurchase,
  type GoodsLine,
  isPrepaid,
  type PurchaseDocument,
  type PurchaseHeader,
  type StockLine,
  shownLine,
} from '@/documents/rules';

type StoredAccount = Omit<AccountRow, 'key'>;

export interface StoredOrder extends PurchaseHeader {
  businessItemList?: GoodsLine[];
  businessAccountList?: StoredAccount[] | null;
}

export interface StoredReceipt extends PurchaseHeader {
  code?: string;
  items?: GoodsLine[];
  businessAccounts?: StoredAccount[] | null;
}

export interface StoredReturn extends PurchaseHeader {
  code?: string;
  businessItemList?: GoodsLine[];
  businessAccountList?: StoredAccount[] | null;
}

const loaded = (line: GoodsLine): StockLine => ({ ...shownLine(line), key: randomString(15) });

const idOf = (id: number | undefined) => (id ? Number(id) : undefined);

/** Drafts and some replies have their ids as text. */
export function withNumberIds(header: PurchaseHeader): PurchaseHeader {
  return {
    ...header,
    merchantId: idOf(header.merchantId),
    companyWorkerId: idOf(header.companyWorkerId),
    exPersonId: idOf(header.exPersonId),
    warehouseId: idOf(header.warehouseId),
    settlement: idOf(header.settlement),
    saleStyle: idOf(header.saleStyle),
  };
}

function document(
  stored: PurchaseHeader,
  rows: readonly StoredAccount[] | null | undefined,
  lines: Partial<PurchaseDocument>,
): PurchaseDocument {
  const header = withNumberIds(stored);
  // Cash on a prepaid document would count without being shown.
  const cash = isPrepaid(header) ? [] : (rows ?? []);
  return {
    ...emptyPurchase(),
    ...lines,
    header,
    accounts: (cash.length > 0 ? cash : [{ money: 0 }]).map((row) => accountRow(row)),
    stored: { header },
  };
}

export function fromStoredOrder(order: StoredOrder): PurchaseDocument {
  const { businessItemList = [], businessAccountList, ...header } = order;
  const lines = businessItemList.map(loaded);
  return document(header, businessAccountList, {
    purchases: lines.filter(({ gift }) => gift !== 1 && gift !== 2),
    returns: lines.filter(({ gift }) => gift === 2),
    gifts: lines.filter(({ gift }) => gift === 1).map((line) => ({ ...line, priceValue: line.price })),
  });
}

/** What came for nothing is a gift, but not what came without a price. */
export function fromStoredReceipt(receipt: StoredReceipt): PurchaseDocument {
  const { items = [], businessAccounts, ...header } = receipt;
  const free = ({ gift, price }: GoodsLine) => gift === 1 || ((price ?? '') !== '' && Number(price) === 0);
  const listed = (given: boolean) => items.filter((line) => free(line) === given).map(loaded);
  return document(header, businessAccounts, {
    purchases: listed(false).map((line) => ({ ...line, gift: 0 })),
    gifts: listed(true).map((line) => ({ ...line, gift: 1, price: 0, priceValue: 0 })),
  });
}

export function fromStoredReturn(stored: StoredReturn): PurchaseDocument {
  const { businessItemList = [], businessAccountList, ...header } = stored;
  return document(header, businessAccountList, { returns: businessItemList.map(loaded) });
}
