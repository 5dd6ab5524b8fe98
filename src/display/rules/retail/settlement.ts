import { exact, numberOf, toFixed } from '@/core/numbers';
import { unitStatus } from '../units';
import { payWay, type RetailDisplayApplication, type RetailInspection } from './application';

const above = (rows: readonly RetailInspection[], reached: number) =>
  rows.filter(({ status = 0 }) => status > reached).length;

const toSettle = (rows: readonly RetailInspection[]) =>
  rows.filter(({ status }) => status === unitStatus.toSettle);

/** What the settlement of a month counts; rejected displays are audited ones. */
export const settlementCounts = (rows: readonly RetailInspection[]) => ({
  checked: above(rows, unitStatus.unchecked),
  audited: above(rows, unitStatus.toAudit),
  toSettle: toSettle(rows).length,
});

/** What the detail of an application counts; here rejected displays count as settled too. */
export const detailCounts = (rows: readonly RetailInspection[]) => ({
  checked: rows.length,
  audited: above(rows, unitStatus.toAudit),
  settled: above(rows, unitStatus.toSettle),
});

export const awaitsAudit = (rows: readonly RetailInspection[]) =>
  rows.some(({ status = 0 }) => status < unitStatus.toSettle);

/** A month that was paid must not be settled again with nothing; one whose displays were all rejected may be closed. */
export const hasNothingToSettle = (rows: readonly RetailInspection[]) =>
  toSettle(rows).length === 0 &&
  !(rows.length > 0 && rows.every(({ status }) => status === unitStatus.rejected));

/** What the displays that passed cost together. */
export const settledMoney = (rows: readonly RetailInspection[]) =>
  toFixed(exact(toSettle(rows).reduce((sum, { money }) => sum + numberOf(money), 0)));

export interface Payment {
  payType: number;
  accountId?: number;
  /** Number of the sales document that the money is deducted from. */
  busiCode?: string;
}

export const openedPayment = ({ payType }: Pick<RetailDisplayApplication, 'payType'>): Payment => ({
  payType: payType === payWay.deducted ? payWay.deducted : payWay.paid,
});

export interface SettledFor {
  customerId?: number;
  storeDisplayId?: number;
  checkMonth?: string;
}

export const settlementBody = (
  { payType, accountId, busiCode }: Payment,
  { customerId, storeDisplayId, checkMonth }: SettledFor,
  rows: readonly RetailInspection[],
) => ({
  customerId,
  retailDisplayApplyId: storeDisplayId,
  checkMonth,
  payType,
  accountId,
  busiCode,
  settleMoney: settledMoney(rows),
  settleNumber: toSettle(rows).length,
});
