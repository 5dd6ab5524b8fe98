import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  type DocumentAmounts,
  type GoodsLine,
  moneyFigures,
  type SaleLine,
  saleAmount,
  sumLines,
} from '@/documents/rules';

/** What the order list and the order itself both tell. */
interface StoredOrder {
  code?: string;
  merchantName?: string;
  createdTime?: string;
  totalNumber?: NumberLike;
  totalAmount?: NumberLike;
  /** A value of `documentStatus`. */
  status?: number;
  financialStatus?: number;
  note?: string | null;
}

export interface SalesOrderListRow extends StoredOrder {
  id: number;
  /** The sales out-bound document made from the order; absent or 0 while there is none. */
  outboundId?: number | null;
}

/** A stored order as it is read and printed. */
export interface SalesOrderPrintRecord extends StoredOrder, DocumentAmounts {
  settlement?: number;
  saleStyle?: number;
  exPerson?: string | null;
  warehouseName?: string | null;
  companyWorker?: string | null;
  createByName?: string | null;
  merchantWorker?: string | null;
  merchantPhone?: string | null;
  merchantAddress?: string | null;
  companyName?: string | null;
  companyId?: number;
  departId?: number | string | null;
  /** 1: an invoice is wanted, with this title and tax number. */
  invoice?: number;
  reservedStr1?: string | null;
  reservedStr2?: string | null;
  paidMoney?: NumberLike;
  businessAccountList?: Partial<BusinessAccountEntry>[] | null;
  auditor?: string | null;
  auditTime?: string | null;
  itemVoList?: GoodsLine[] | null;
  /** Printed before the company's own name. */
  saleDepartNote?: string;
  printTitle?: string;
}

/** What the customer pays after everything that was taken off the order. */
export function amountDue(order: SalesOrderPrintRecord): number {
  return toFixed(moneyFigures(order).orderDebt);
}

export interface OrderLines {
  sales: SaleLine[];
  gifts: SaleLine[];
  returns: SaleLine[];
  returnTotal: number;
}

/** The lines of an order by what they are. */
export function orderLines(lines: readonly SaleLine[]): OrderLines {
  const of = (kind: number) => lines.filter(({ gift }) => numberOf(gift) === kind);
  const returns = of(2);
  const returnTotal = toFixed(sumLines(returns, saleAmount).amount);
  return { sales: of(0), gifts: of(1), returns, returnTotal };
}
