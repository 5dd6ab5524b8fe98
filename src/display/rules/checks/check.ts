import { getDate } from '@/core/dates';
import { type DisplayPhoto, isUnpaid, shownPhotos } from '../agreements/agreement';

type Id = string | number;

/** A store whose displays are to be checked this month. */
export interface TerminalDisplayCheckStore {
  id: number;
  storeName: string;
  /** A code of its own: see `storeStates`. */
  status?: number;
  styleGroupList?: { displayStyle?: string }[];
  workerName: string;
  contactor?: string;
  phone?: string;
  address?: string;
  location?: string;
  img?: string;
  /** The ids of its displays, joined by commas. */
  ids?: string;
}

export const storeStates = [
  { id: '0', name: '未检查' },
  { id: '1', name: '待审核' },
  { id: '2', name: '待结算' },
  { id: '4', name: '已结算' },
  { id: '5', name: '审核不通过' },
];

/** The check of one display in one month. */
export interface TerminalDisplayCheck {
  id: number;
  displayCheckerId?: Id;
  /** 0 to be checked, 1 waits for the audit, 2 passed, 3 rejected. */
  status?: number;
  rejectTimes?: Id;
  displayStyle?: string;
  displayType?: Id;
  /** Yuan a month, to the store. */
  cost?: number;
  /** Yuan, to the salesman. */
  excitationMoney?: Id;
  position?: string;
  brandName: string;
  startDate: string;
  endDate: string;
  waterMark?: string;
  pictures?: DisplayPhoto[];
  /** Of what the store and the salesman get: 0 to be settled, 1 waits for the audit, 2 passed, 3 rejected. */
  financialStatus?: number;
  excitationFinancialStatus?: Id;
}

export interface TerminalDisplayCheckStoreDetail {
  storeId?: Id;
  storeName: string;
  workerId?: number;
  workerName: string;
  displayItemList?: TerminalDisplayCheck[];
}

/** A store after something was done with one of its displays. */
export const withCheck = (
  { displayItemList = [], ...store }: TerminalDisplayCheckStoreDetail,
  id: number,
  change: (check: TerminalDisplayCheck) => Partial<TerminalDisplayCheck>,
): TerminalDisplayCheckStoreDetail => ({
  ...store,
  displayItemList: displayItemList.map((check) => (check.id === id ? { ...check, ...change(check) } : check)),
});

/** Metres; farther away nobody sees the shelf. */
export const checkRange = 100;

const dayMs = 24 * 3600_000;

/** Whole days since that day began, cut toward zero: tomorrow is 0 days away. */
function daysSince(date: string | undefined, now: Date): number {
  const start = getDate(date?.slice(0, 10));
  return start ? Math.trunc((now.getTime() - start.getTime()) / dayMs) : 0;
}

export const hasEnded = ({ endDate }: TerminalDisplayCheck, now: Date) => daysSince(endDate, now) > 0;

export const withinSpan = (check: TerminalDisplayCheck, now: Date) =>
  !hasEnded(check, now) && daysSince(check.startDate, now) >= 0;

const rejections = ({ rejectTimes }: TerminalDisplayCheck) => Number(rejectTimes ?? 0);

const isOpen = ({ status = 0 }: TerminalDisplayCheck) => status <= 1;
const mayRepeat = (check: TerminalDisplayCheck) => check.status === 3 && rejections(check) < 2;

export const photographable = (check: TerminalDisplayCheck) => isOpen(check) || mayRepeat(check);

export const maxPhotos = 7;

/** What keeps the next photo from being taken; those that wait for their upload count too. */
export function photoProblem(check: TerminalDisplayCheck, now: Date, unsent = 0): string | undefined {
  if (shownPhotos(check.pictures).length + unsent >= maxPhotos) return '最多只能上传7张图片！';
  return withinSpan(check, now) ? undefined : '不在陈列时间内的陈列不能检查！';
}

/** What the user can do about a check, or why he can't. */
export function hintOf(check: TerminalDisplayCheck, operable: boolean): string {
  if (isOpen(check)) return '【请拍照检查】';
  if (mayRepeat(check)) return '【单次驳回，请重新拍照】';
  if (rejections(check) > 1) return '【多次驳回，不可拍照】';
  return operable ? '【点击可选择操作】' : '';
}

/** Why the watermark can't change: photos carry the one that they were taken with. */
export function watermarkProblem(check: TerminalDisplayCheck, now: Date, unsent = 0): string | undefined {
  if ((check.pictures ?? []).length + unsent > 0) return '您已经添加照片不能修改水印,请先清空照片！';
  return withinSpan(check, now) ? undefined : '不在陈列时间内的陈列不能修改！';
}

export const operations = ['审核', '终端结算', '业务结算'] as const;
export type Operation = (typeof operations)[number];

/** What a user with these rights can do with a check in its present state. */
export function openOperations(check: TerminalDisplayCheck, granted: readonly string[]): Operation[] {
  const { status, financialStatus, excitationFinancialStatus } = check;
  const open: Record<Operation, boolean> = {
    审核: status === 1,
    终端结算: status === 2 && financialStatus === 0 && !isUnpaid(check),
    业务结算:
      status === 2 && excitationFinancialStatus !== undefined && Number(excitationFinancialStatus) === 0,
  };
  return operations.filter((operation) => open[operation] && granted.includes(operation));
}
