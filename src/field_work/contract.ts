import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { NumberLike } from '@/core/numbers';
import type { AttendanceRule } from './rules/attendance/attendanceRule';
import type { AttendanceDayItem, AttendanceSummary } from './rules/attendance/monthStats';
import type { HolidayDay } from './rules/attendance/restRules';
import type {
  DisplayRewardItem,
  IncentiveStatistic,
  IncentiveStatisticDetail,
  UnsettledEntry,
} from './rules/incentives/incentive';
import type { LeaveForm, LeaveRequest } from './rules/leave/leaveRequest';
import type { VisitRecord } from './rules/visits/visitRecord';

export interface VisitLine {
  id: number;
  name: string;
  customerNumber?: NumberLike;
  workerName: string;
  /** The last visit on the line, and the days until the next. */
  visitDate: string;
  visitInterval?: NumberLike;
}

/** What both lists of customers tell. */
export interface CustomerToVisit {
  contactor?: string;
  phone?: string;
  /** The last visit, and the days until the next. */
  visitDate: string;
  days?: NumberLike;
  address?: string;
  location?: string;
}

interface VisitLineCustomer extends CustomerToVisit {
  customerId: number;
  customerName: string;
}

interface NoLineCustomer extends CustomerToVisit {
  id: number;
  name: string;
  lastBillingTime: string;
}

export interface DailyVisitSummary {
  workerId: number;
  workerName?: string;
  visitDate: string;
  /** Stores visited, and those of them that bought. */
  allNumber?: NumberLike;
  dealNumber?: NumberLike;
  dealMoney?: NumberLike;
}

interface StoredPicture {
  url: string;
  suffix?: string;
  fileName: string;
}

/** 0 before tidying, 1 after. */
export type TidyType = 0 | 1;

export interface VisitPhoto {
  id: number;
  type: TidyType;
  picture?: StoredPicture;
}

type Nothing = Record<string, never>;

/** What is sent with a punch: the service knows whether it is one on duty, and its time. */
interface ClockInRecord {
  clockAddress: string;
  clockDay: string;
  /** A position text. */
  location: string;
  /** Why the worker is late or leaves early. */
  note: string;
  ruleId: number;
  /** 1 too far from the place of the rule, 2 there or without a place. */
  overRange: number;
}

declare module '@/core/api' {
  interface ServiceContract {
    '/visit/line/list': Call<Paging & { condition: string }, PageResult<VisitLine>>;
    '/visit/line/customer/list': Call<{ id?: number | ''; keyword: string }, VisitLineCustomer[]>;
    '/customer/visit/no/line/customers': Call<{ keyword: string }, NoLineCustomer[]>;

    /** Nothing while no visit is in progress. */
    '/visiting/daily/doing': Call<Nothing, VisitRecord>;
    /** Of the customer's last visit. */
    '/visiting/comment/note': Call<{ customerId: number }, { note?: string; commentText?: string }>;
    '/customer/location/update': Call<{ customerId: number; location: string }, null>;
    '/visiting/daily/create': Posting<
      { customerId: number; location: string; address: string; gateImg?: { url: string } },
      VisitRecord
    >;
    '/visiting/daily/end': Call<{ visitingId: number; note: string }, null>;

    '/visiting/picturing/detail': Call<{ visitingId: number }, VisitPhoto[]>;
    '/visiting/picturing': Posting<
      { visitingId: number; type: TidyType; picture: StoredPicture },
      VisitPhoto
    >;
    '/visiting/picturing/del': Call<{ visitingId: number; id: number }, null>;
    /** The customer's display checks that wait, as ids with commas between. */
    '/display/terminal/check/visit/entrance': Call<number, string>;

    '/visiting/daily/list': Call<
      Paging & { startDate: ''; endDate: ''; workerId: string },
      PageResult<DailyVisitSummary>
    >;
    '/visiting/daily/detail/list': Call<{ visitDate: string; workerId: number }, VisitRecord[]>;
    '/visiting/visit/comment': Call<{ visitingId: number; commentText: string }, null>;

    '/attendance/rule/worker/rule': Call<Nothing, AttendanceRule[]>;
    '/system/definition/current/year/holiday/list': Call<Nothing, HolidayDay[]>;
    '/attendance/create': Posting<ClockInRecord, null>;
    '/attendance/statistics/daily/personal': Call<
      { month: string; ruleId: '' },
      { attendanceItemList?: AttendanceDayItem[]; summeringResult?: AttendanceSummary[] }
    >;

    '/attendance/leave/application': Posting<LeaveForm, null>;
    '/attendance/leave/application/list': Call<Paging & LeaveSpan, PageResult<LeaveRequest>>;
    '/attendance/leave/application/history/list': Call<Paging & LeaveSpan, PageResult<LeaveRequest>>;
    '/attendance/leave/application/detail': Call<{ id: number }, LeaveRequest>;
    '/attendance/leave/application/repeal': Call<{ id: number }, null>;
    /** 1 passes, 2 refuses. */
    '/attendance/leave/application/reply': Call<{ id: number; status: 1 | 2 }, null>;

    '/excitation/statistic/month/list': Call<
      Paging & { condition: string; workerIds: [] },
      PageResult<IncentiveStatistic>
    >;
    /** Code 11 brings what is not settled yet; `forceApprove` 1 audits all the same. */
    '/excitation/statistic/check': Call<{ id: number; forceApprove: 0 | 1 }, UnsettledEntry[]>;
    '/excitation/statistic/check/cancel': Call<number[], null>;
    '/excitation/statistic/detail': Call<
      { planId?: number; statisticMonth?: string; workerId?: number; departId?: number },
      IncentiveStatisticDetail
    >;
    '/excitation/statistic/recount': Call<
      { planId: number | null; workerId: number | null; recountMonth: string | null },
      null
    >;
    '/excitation/statistic/terminal/display/items': Call<{ id?: number }, DisplayRewardItem[]>;
    /** 2 audits, 1 withdraws the audit. */
    '/excitation/statistic/check/terminal/display': Call<
      { esmId?: number; status: 1 | 2; tdcIds: number[] },
      null
    >;
  }
}

/** Empty texts leave an end open. */
interface LeaveSpan {
  startDate: string;
  endDate: string;
}
