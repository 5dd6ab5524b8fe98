import { getGoodsKey } from '@/core/keys';
import { randomString, toFixed } from '@/core/numbers';
import {
  type AccountRow,
  accountRow,
  costsItsLines,
  type GoodsLine,
  isBooked,
  type StockLine,
  shownLine,
  stockAmount,
  sumLines,
} from '@/documents/rules';
import { emptyPurchase, type PurchaseDocument, type PurchaseHeader } from './purchaseDocument';

/** What each bought and returned line is worth. */
const worthOf = ({ purchases, returns }: Pick<PurchaseDocument, 'purchases' | 'returns'>): string =>
  [...purchases, ...returns].map((line) => `${getGoodsKey(line)}=${toFixed(stockAmount(line), 6)}`).join();

/** Whether a stored document's lines are still worth, from its own supplier, what they were when it was opened. */
export const isUntouched = (document: PurchaseDocument): boolean =>
  document.stored !== undefined &&
  document.stored.header.merchantId === document.header.merchantId &&
  document.stored.worth === worthOf(document);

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
) {
  const header = withNumberIds(stored);
  const cash = rows?.length ? rows : [{ money: 0 }];
  const accounts = cash.map((row) => accountRow(row));
  const opened = { ...emptyPurchase(), ...lines, header, accounts };
  const held = [...opened.purchases, ...opened.returns, ...opened.gifts];
  return { ...opened, stored: { header, lines: held, worth: worthOf(opened) } };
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

/** What came for nothing is a gift, but not what came without a price: it keeps none. */
export const asBought = ({ price }: GoodsLine) => ({ gift: 0, price: price ?? null });

export function fromStoredReceipt(receipt: StoredReceipt): PurchaseDocument {
  const { items = [], businessAccounts, ...header } = receipt;
  const free = ({ gift, price }: GoodsLine) => gift === 1 || ((price ?? '') !== '' && Number(price) === 0);
  const opened = document(header, businessAccounts, {
    purchases: items.filter((line) => !free(line)).map((line) => ({ ...loaded(line), ...asBought(line) })),
    gifts: items.filter(free).map((line) => ({ ...loaded(line), gift: 1, price: 0, priceValue: 0 })),
  });
  const isRight = costsItsLines(sumLines(opened.purchases, stockAmount), header.totalAmount);
  return isRight || isBooked(opened) ? opened : { ...opened, stored: { ...opened.stored, worth: undefined } };
}

/** Returns have no settlement, whatever their record says. */
export function fromStoredReturn(stored: StoredReturn): PurchaseDocument {
  const { businessItemList = [], businessAccountList, ...header } = stored;
  return document(header, businessAccountList, { returns: businessItemList.map(loaded) });
}
