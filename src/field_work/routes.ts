import { defineRoutes } from '@/core/nav';
import type { IncentiveStatistic } from './rules/incentives/incentive';

declare module '@/core/nav' {
  interface RouteParams {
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

declare module '@/core/login' {
  interface RefreshNames {
    /** The lists in 报休导航. */
    请假记录: true;
    请假审批记录: true;
  }
}

export const fieldWorkRoutes = defineRoutes([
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
