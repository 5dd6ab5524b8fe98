import { defineRoutes } from '@/core/nav';
import type { IncentiveStatistic } from './rules/incentives/incentive';

declare module '@/core/refresh' {
  interface RefreshNames {
    /** A visit has begun or ended. */
    正在拜访: true;
    /** The photos of a visit. */
    理货照片: true;
    /** The lists in 报休导航. */
    请假记录: true;
    请假审批记录: true;
  }
}

declare module '@/core/nav' {
  interface RouteParams {
    /** 2: the customers of no line first. */
    拜访线路: { type?: 1 | 2 } | undefined;
    选择拜访线路: undefined;
    拜访线路客户: { visitlineId?: number | ''; visitlineName?: string };
    拜访客户: undefined;
    /** Without a line for a customer who belongs to none. */
    进店拜访: {
      visitedId?: number;
      customerId?: number;
      customerName?: string;
      visitlineId?: number | '';
      visitlineName?: string;
    };
    拜访记录: undefined;
    当日拜访详情: { workerId: number; visitDate: string; workerName?: string };

    考勤: undefined;
    考勤统计: undefined;
    报休导航: undefined;
    业务奖励: undefined;
    业务奖励明细: IncentiveStatistic;
    终端奖励明细: IncentiveStatistic;
    详情: {
      /** A record of each salesman, with the figures as fields. */
      data?: readonly Readonly<Record<string, string | number | null | undefined>>[];
      clickName: string;
      clickNameZhCn: string;
      /** The field of the reward that goes with the figure, or nothing. */
      rewardName: string;
      /** Of today: only the records that know the figure. */
      isDay: boolean;
    };
  }
}

export const fieldWorkRoutes = defineRoutes([
  { name: '拜访线路', screen: () => import('./screens/visits/lines/VisitLineTabsScreen') },
  { name: '选择拜访线路', screen: () => import('./screens/visits/lines/VisitLineSelectScreen') },
  { name: '拜访线路客户', screen: () => import('./screens/visits/customers/VisitLineCustomerListScreen') },
  { name: '拜访客户', screen: () => import('./screens/visits/customers/NoLineCustomerListScreen') },
  { name: '进店拜访', screen: () => import('./screens/visits/store/StoreVisitScreen') },
  { name: '拜访记录', screen: () => import('./screens/visits/records/VisitRecordListScreen') },
  { name: '当日拜访详情', screen: () => import('./screens/visits/records/DailyVisitDetailScreen') },
  { name: '考勤', screen: () => import('./screens/attendance/AttendanceClockScreen') },
  {
    name: '考勤统计',
    title: '我的考勤统计',
    screen: () => import('./screens/attendance/AttendanceCalendarScreen'),
  },
  {
    name: '报休导航',
    header: false,
    params: 'top',
    screen: () => import('./screens/leave/LeaveTabsScreen'),
  },
  { name: '业务奖励', screen: () => import('./screens/incentives/SalesIncentiveScreen') },
  { name: '业务奖励明细', screen: () => import('./screens/incentives/SalesmanRewardDetailScreen') },
  {
    name: '终端奖励明细',
    title: '终端陈列奖励明细',
    screen: () => import('./screens/incentives/TerminalDisplayRewardDetailScreen'),
  },
  { name: '详情', params: 'top', screen: () => import('./screens/incentives/RewardMeasureDetailScreen') },
]);
