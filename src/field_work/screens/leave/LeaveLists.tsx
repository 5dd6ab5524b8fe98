import { apiRequest } from '@/core/api';
import { LeaveList } from './LeaveList';

/** The user's own requests. */
export const LeaveHistoryScreen = () => (
  <LeaveList
    event="请假记录"
    load={(asked) => apiRequest('/attendance/leave/application/history/list', asked)}
  />
);

/** What others ask for. */
export const LeaveApprovalScreen = () => (
  <LeaveList
    approving
    event="请假审批记录"
    load={(asked) => apiRequest('/attendance/leave/application/list', asked)}
  />
);
