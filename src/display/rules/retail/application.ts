import { type NumberLike, numberOf } from '@/core/numbers';
import type { Inspection } from '../units';

/** Displays of one form in a store. What else its programme says of the form travels with it. */
export interface RetailForm {
  id?: number;
  displayTypeId?: number;
  displayTypeName?: string;
  displayTypeNumber?: NumberLike;
  /** Where in the store. */
  displayTypePosition?: string;
  /** Of one display. */
  displayTypePrice?: NumberLike;
}

/** What a store is paid for: the displays of a programme, for a time. */
export interface RetailDisplayApplication {
  id: number;
  customerId: number;
  /** The name of the store. */
  salesman?: string;
  displayId: number;
  displayName: string;
  startDate: string;
  endDate: string;
  payType?: number;
  /** The remark; saved as `description`. */
  descprition?: string;
  worker?: string;
  workerId?: number;
  retailDisplayStyleVoList?: RetailForm[];
}

/** The application as the list tells it. */
export interface RetailRow {
  id: number;
  customerId: number;
  customerName: string;
  displayName: string;
  startDate: string;
  endDate: string;
  contactor?: string;
  phone?: string;
  worker?: string;
  note?: string;
  status?: number;
  settleStatus?: number;
  /** The month that is to be checked, yyyy-MM. */
  checkMonth?: string;
  displayNumber?: NumberLike;
  inspectNumber?: NumberLike;
  auditNumber?: NumberLike;
  settleNumber?: NumberLike;
  inspecMoney?: NumberLike;
  money?: NumberLike;
  settleMoney?: NumberLike;
  settleDate: string;
}

export interface RetailInspection extends Inspection {
  money?: NumberLike;
  /** Relative to the image server. */
  picture1Url?: string;
}

const retailStatus = { draft: 0, toConfirm: 1, running: 2 } as const;
const settled = 4;

export function retailState({ status, settleStatus }: Pick<RetailRow, 'status' | 'settleStatus'>): string {
  if (status === retailStatus.running) return settleStatus === settled ? '已结算' : '待审核';
  return status === retailStatus.draft ? '草稿' : status === retailStatus.toConfirm ? '待确认' : '其他';
}

/** What can be done with an application, by its state and by how far its displays have come. */
export function retailSteps(row: RetailRow) {
  const { status, displayNumber, inspectNumber, auditNumber, settleNumber } = row;
  const running = status !== undefined && status >= retailStatus.running;
  const toAudit = numberOf(inspectNumber) > numberOf(auditNumber);
  const toCheck = inspectNumber === undefined || numberOf(displayNumber) > numberOf(inspectNumber);
  return {
    check: running && (toCheck || toAudit),
    reply: status === retailStatus.toConfirm,
    edit: status === retailStatus.draft,
    settle: running && (toAudit || numberOf(auditNumber) > numberOf(settleNumber)),
  };
}

/** Why the displays can't be checked for this month, yyyy-MM. */
export function monthProblem(
  month: string,
  { startDate, endDate }: Pick<RetailRow, 'startDate' | 'endDate'>,
): string | undefined {
  if (endDate && month > endDate.slice(0, 7)) return '已超出检核年月，不能检核！';
  if (startDate && month < startDate.slice(0, 7)) return '还没有到检核年月，不能检核！';
  return undefined;
}

/** How the store is paid. Who enters an application or settles it reads other words than who looks at it. */
export const payWay = { deducted: 1, paid: 2 } as const;

export const payWays = [
  { value: payWay.deducted, label: '资金结算' },
  { value: payWay.paid, label: '现金结算' },
];

export const payWayShown = (payType: number | undefined) =>
  payType === payWay.deducted ? '抵扣货款' : '付款';

export const formNames = ({ retailDisplayStyleVoList = [] }: RetailDisplayApplication) =>
  retailDisplayStyleVoList.map(({ displayTypeName }) => displayTypeName).join(',');
