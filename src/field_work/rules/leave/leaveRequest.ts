import type { NumberLike } from '@/core/numbers';
import { type Problem, problemsOf } from '@/core/problem';

export const leaveTypes = ['请假', '报休'];
export const leaveStates = ['待批复', '通过', '不通过'];
export const waiting = 0;

export interface LeaveRequest {
  id: number;
  /** Index in `leaveTypes`. */
  type: number;
  /** yyyy-MM-dd, both included. */
  startDate: string;
  endDate: string;
  note?: string;
  /** Index in `leaveStates`. */
  status: number;
  workerId: number;
  workerName: string;
  createdTime: string;
  /** Nothing while nobody has answered. */
  replierName?: string;
  replierTime?: string;
}

export const dateLabels = { startDate: '开始时间', endDate: '结束时间' } as const;

export interface LeaveForm {
  startDate: string;
  endDate: string;
  note: string;
  type: number;
}

export const newLeave: LeaveForm = { startDate: '', endDate: '', note: '', type: 0 };

export const leaveProblems = ({ startDate, endDate, note }: LeaveForm): Problem[] =>
  problemsOf(
    [!startDate, 'startDate', '请选择开始时间！'],
    [!endDate, 'endDate', '请选择结束时间！'],
    [Boolean(endDate) && startDate > endDate, 'startDate', '开始时间不能大于结束时间！'],
    [!note, 'note', '请输入原因！'],
  );

/** "05.01 09:30"; nothing without a time. */
export const stepTime = (time: NumberLike) =>
  String(time ?? '')
    .slice(5, 16)
    .replace('-', '.');
