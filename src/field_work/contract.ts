import type { Call, PageResult, Paging, Posting } from '@/core/api';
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

/** The customer whom the salesman is with right now. */
interface VisitInProgress {
  customerId: number;
  customerName: string;
  visitlineId: number;
  visitlineName: string;
}

declare module '@/core/api' {
  interface ServiceContract {
    /** Nothing while no visit is in progress. */
    '/visiting/daily/doing': Call<Record<string, never>, VisitInProgress>;
  }
}

type Nothing = Record<string, never>;

/** What is sent with a punch: the service knows whether it is one on duty, and its time. */
export interface ClockInRecord {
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
