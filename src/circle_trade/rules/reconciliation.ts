import { type NumberLike, numberOf, toFixed } from '@/core/numbers';

/** What a buyer has at a supplier at the end of a month. */
export interface MonthlyReconciliation {
  id: number;
  /** The supplier's company. */
  companyId?: number;
  reconMonth?: string;
  lastMoney?: NumberLike;
  lastCost?: NumberLike;
  lastOrientMoney?: NumberLike;
  status?: number;
  /** What the buyer found wrong. */
  reason?: string;
}

export interface ReconciliationFundSummary {
  reconMonth?: string;
  money?: number;
  lastMoney?: NumberLike;
  cost?: number;
  lastCost?: NumberLike;
  lastOrientMoney?: NumberLike;
  status?: number;
}

/** Money paid ahead for the goods of an activity. */
export interface DirectedBalanceRow {
  id: number;
  customerOrientPaymentId: number;
  name?: string;
  brandName?: string;
  money?: number;
  lastMoney?: NumberLike;
  effectDate?: string;
  status?: number;
}

export interface DirectedGoodsItem {
  goodsId: number;
  goodsName?: string;
  barcode?: string;
  unit?: string;
  number?: NumberLike;
  lastNumber?: NumberLike;
}

/** Goods paid ahead and not delivered yet. */
export interface DirectedGoodsActivity {
  customerOrientPaymentId: number;
  name?: string;
  reconMonth?: string;
  status?: number;
  itemVoList?: DirectedGoodsItem[];
}

/** A document behind the fund and the fees of a month. */
export interface ReconciliationFundDetail {
  id: number;
  busiCode?: string;
  operator?: string;
  type?: number;
  totalNumber?: number;
  busiTotalAmount?: number;
  money?: number;
  cost?: number;
  departName?: string;
  createdTime?: string;
  note?: string;
}

/** A line of a document behind what was paid ahead. */
export interface DirectedDetail {
  goodsName?: string;
  barcode?: string;
  basicUnit?: string;
  basicNumber?: number;
  /** Of balances only. */
  money?: number;
  busiCode?: string;
  createdTime?: string;
  worker?: string;
}

export interface CircleSupplierContact {
  supplierName?: string;
  contactor?: string;
  phone?: string;
}

/** The list of months and a month itself have words of their own. */
export const listedStatus = (status = 0) => ['草稿', '待对账', '已对账', '对账不符合'][status] ?? '草稿';
export const monthStatus = (status = 0) =>
  ['草稿', '待对账', '对账符合', '对账不符合'][status] ?? '对账不符合';

export const awaitsAnswer = (status = 0) => status === 0 || status === 1;

const documentKinds: Readonly<Record<number, string>> = {
  1: '收款单',
  2: '销售出库单',
  5: '销售退货入库单',
  6: '客户费用',
};
export const documentKind = ({ type = 0 }: ReconciliationFundDetail) => documentKinds[type] ?? '';

export const sumOf = ({ lastMoney, lastCost, lastOrientMoney }: MonthlyReconciliation) =>
  toFixed(numberOf(lastMoney) + numberOf(lastCost) + numberOf(lastOrientMoney));

/** What was used up in the month: positive where less is left. */
export const usedMoney = (opening: NumberLike, closing: NumberLike) =>
  toFixed(numberOf(opening) - numberOf(closing));

/** Whole units only. */
export const usedGoods = ({ number, lastNumber }: DirectedGoodsItem) =>
  toFixed(toFixed(numberOf(number) - numberOf(lastNumber), 4), 0, true);
