import { exceeds, type NumberLike, numberOf, toFixed } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  checkLines,
  type DocumentStatus,
  type Found,
  type GoodsLine,
  handlerOf,
  isBooked,
  type LineContext,
  moneyFigures,
  repeatedGoods,
  rounded,
  type SaveProblem,
  type SentLine,
  type StockLine,
  sentAccounts,
  spokenFailure,
  stockAmount,
  stockLineChecks,
  sumLines,
  type WrongLines,
  wrongLines,
} from '@/documents/rules';
import type { PurchaseLookups } from './document/purchaseBody';
import { emptyPurchase, type PurchaseDocument } from './document/purchaseDocument';
import { checkPayable } from './document/purchaseProblem';
import { sentLines } from './document/sentLines';
import { isUntouched } from './document/storedPurchase';
import { boughtForNothing } from './order/newOrder';

export const returnReasons = ['临期退货', '过期退货', '滞销退货', '其他退货'] as const;

const usual = { saleStyle: 1, reservedStr1: returnReasons[0] };

export function emptyReturn(): PurchaseDocument {
  return { ...emptyPurchase(), header: usual };
}

/** A stored return may lack its style and its reason. */
export function withReturnDefaults(document: PurchaseDocument): PurchaseDocument {
  const { saleStyle, reservedStr1 } = document.header;
  const header = {
    ...document.header,
    saleStyle: saleStyle || usual.saleStyle,
    reservedStr1: reservedStr1 || usual.reservedStr1,
  };
  return { ...document, header };
}

/** A stored return is worth what it was until a line changes: the price of a piece may have been rounded. */
export function returnTotals(document: PurchaseDocument): PurchaseDocument {
  const { quantity, amount } = sumLines(document.returns, stockAmount);
  const sums = rounded({ totalNumber: quantity, totalAmount: amount }, 6);
  const { totalAmount = sums.totalAmount } = (isUntouched(document) && document.stored?.header) || {};
  return { ...document, header: { ...document.header, ...sums, totalAmount } };
}

const lineChecks = stockLineChecks({ noPrice: boughtForNothing, future: true });

/** Here goods of another batch are other goods. */
function identityOf({ goodsId, produceDate, batch, promotionId }: GoodsLine): string {
  return [goodsId, produceDate ?? 'nodate', batch ?? 'nobatch', promotionId ?? 'nopromo'].join('-');
}

export function wrongInReturn({ returns, stored }: PurchaseDocument, company: LineContext): WrongLines {
  return wrongLines([returns], lineChecks, company, identityOf, stored?.lines);
}

/** Cash, fund and fees may fall short of what the goods are worth, but not exceed it. */
function moneyProblem(document: PurchaseDocument): Found {
  const { header, accounts } = document;
  const fund = `资金上帐(${toFixed(header.fund)})`;
  const fees = `费用上账(${toFixed(header.fees)})`;
  if (numberOf(header.fund) < 0) return { field: 'fund', text: `${fund}不能小于0!` };
  if (numberOf(header.fees) < 0) return { field: 'fees', text: `${fees}不能小于0!` };
  const { paid } = moneyFigures({}, accounts);
  const due = numberOf(header.totalAmount) - numberOf(header.subCost);
  return exceeds(paid + numberOf(header.fund) + numberOf(header.fees), due)
    ? `账户总额(${toFixed(paid)})+${fund}+${fees}不能大于总应退金额(${toFixed(header.totalAmount)})-优惠金额(${toFixed(header.subCost)})`
    : undefined;
}

/** Why a return can't be saved; the first check that fails speaks. */
export function returnProblem(document: PurchaseDocument, company: LineContext): SaveProblem | undefined {
  const { returns, header, stored } = document;
  const booked = stored && isBooked(document);
  return spokenFailure([
    { ends: repeatedGoods('销售商品:', returns, identityOf, stored?.lines) },
    { ends: checkLines(returns, lineChecks, company) },
    booked ? checkPayable(stored.header, header, '应付金额') : moneyProblem(document),
  ]);
}

export const returnedLines = (returns: readonly StockLine[]): SentLine[] => sentLines(returns);

export interface SentReturn {
  id: number | null;
  status: DocumentStatus<'unaudited' | 'audited'>;
  reservedStr1?: string;
  businessAccountList: BusinessAccountEntry[];
  companyWorkerId?: number;
  financialStatus?: number;
  paidMoney: number;
  fund: NumberLike;
  fees: NumberLike;
  merchantId?: number;
  merchantName?: string;
  merchantWorker?: string | null;
  merchantPhone?: string | null;
  merchantAddress?: string | null;
  businessItemList: SentLine[];
  note?: string | null;
  exPersonId?: number;
  exPerson?: string;
  saleStyle?: number;
  subCost?: NumberLike;
  reservedStr6: string | null;
  totalAmount: NumberLike;
  warehouseId?: number;
}

/** An amount as typed; a "-" or "." alone is none. */
const typed = (amount: NumberLike) => (amount === '' || numberOf(amount) ? amount : 0);

export function returnBody(
  document: PurchaseDocument,
  { id, status }: Pick<SentReturn, 'id' | 'status'>,
  lookups: PurchaseLookups,
): SentReturn {
  const { header, returns, accounts } = document;
  return {
    id,
    status,
    reservedStr1: header.reservedStr1,
    businessAccountList: sentAccounts(document, lookups),
    companyWorkerId: header.companyWorkerId,
    financialStatus: document.stored?.header.financialStatus,
    paidMoney: moneyFigures({}, accounts).paid,
    fund: typed(header.fund ?? ''),
    fees: typed(header.fees ?? ''),
    merchantId: header.merchantId,
    merchantName: header.merchantName,
    merchantWorker: header.merchantWorker,
    merchantPhone: header.merchantPhone,
    merchantAddress: header.merchantAddress,
    businessItemList: returnedLines(returns),
    note: header.note,
    exPersonId: header.exPersonId,
    exPerson: handlerOf(document, lookups),
    saleStyle: header.saleStyle,
    subCost: header.subCost === undefined ? undefined : typed(header.subCost),
    reservedStr6: header.reservedStr6 || null,
    totalAmount: header.totalAmount,
    warehouseId: header.warehouseId,
  };
}
