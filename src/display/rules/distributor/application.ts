import type { NumberLike } from '@/core/numbers';
import type { DisplayCheckRound } from '../programme';
import type { Inspection } from '../units';

export interface DistributorForm {
  id?: number;
  displayTypeId?: number;
  displayTypeName?: string;
  /** Of one display. */
  price?: NumberLike;
  displayNumber?: NumberLike;
  /** Displays that were photographed. */
  checkNumber?: NumberLike;
}

/** A store in which a distributor's goods are displayed. */
export interface DisplayStore {
  id?: number;
  salesroom?: string;
  address?: string;
  area?: number;
  salesroomCompanyId?: number;
  displayApplyStyleVoList?: DistributorForm[];
}

/** What a distributor applies for: displays in his stores, for one month of a programme. */
export interface DistributorDisplayApplication {
  id: number;
  displayId: number;
  customerId: number;
  customerName: string;
  salesmanId?: number;
  salesman?: string;
  departId?: number;
  status?: number;
  name: string;
  /** First and last day of the month. */
  startTime: string;
  endTime: string;
  note?: string;
  displaySalesmanVoList?: DisplayStore[];
}

/** The application as the list tells it. */
export interface DistributorRow {
  id: number;
  displayId: number;
  code: string;
  name: string;
  departName: string;
  status?: number;
  salesman?: string;
  startTime: string;
  displayName: string;
  brandNameList?: string[];
  salesrooms?: NumberLike;
  displayNumber?: NumberLike;
  cost?: NumberLike;
  checkTimes?: NumberLike;
  totalInspec?: NumberLike;
  totalAudit?: NumberLike;
  totalAuditMoney?: NumberLike;
  totalAccount?: NumberLike;
  costTime: string;
}

/** The head of the screens that show an application's displays. */
export interface DistributorSummary {
  displayName: string;
  name: string;
  customerName: string;
  startTime: string;
  totalAuditMoney?: NumberLike;
  totalAccount?: NumberLike;
  displayInspecConfigList?: DisplayCheckRound[];
  /** How it is booked: see `bookingWay`. */
  type?: number;
}

export interface DistributorInspection extends Inspection {
  salesroom?: string;
  displayTypeName: string;
  money?: NumberLike;
  checkIndex?: number;
  /** Relative to the image server. */
  pictureUrl?: string;
}

const distributorStatus = { draft: 0, toConfirm: 1, toAudit: 2, toBook: 3, booked: 4 } as const;

export const distributorStates = ['草稿', '待确认', '待审核', '待上账', '已上账'] as const;

/** What can be done with an application, by its state. One without a state can only be looked at. */
export function distributorSteps(status: number | undefined) {
  const { toConfirm, toAudit, booked } = distributorStatus;
  const running = status !== undefined && status >= toAudit && status < booked;
  return {
    edit: status !== undefined && status < toAudit,
    reply: status === toConfirm,
    check: running,
    audit: running,
    book: running,
  };
}
