/*
 * Turns a worker's attendance records into what a month's calendar and a day's details show.
 * `computeDayMarks` picks the records of one rule and gives each up to two marks, one for the
 * punches and one for the kind of day; `restedWithoutPunch` then reads those marks. `summaryFacts`
 * and `punchSteps` work apart from that, on the month's counts and on a single day at a given
 * time. Statuses may be absent or texts, so they go through `Number` before they are compared.
 */
import { kq_sNum } from '@/core/constants';
import { formatDate, getDate } from '@/core/dates';
import type { NumberLike } from '@/core/numbers';

export interface AttendanceDayItem {
  attendanceDate: string;
  attendanceRuleId: number;
  /** yyyy-MM-dd hh:mm */
  defaultInTime?: string;
  defaultOutTime?: string;
  /** 0 or none missing, 1 in time, 2 late or early, 3 made up. */
  onStatus?: NumberLike;
  offStatus?: NumberLike;
  /** 0 a shift, 1 a rest day, 2 a requested rest day, 3 leave. */
  jobStatus?: NumberLike;
  onTime?: string;
  offTime?: string;
  onAddress?: string;
  offAddress?: string;
  onNote?: string;
  offNote?: string;
}

export interface AttendanceSummary {
  ruleId: number;
  attendanceRuleName: string;
  lateDays?: NumberLike;
  leavreDays?: NumberLike;
  restApplyDays?: NumberLike;
  restDays?: NumberLike;
  scheduleDays?: NumberLike;
  workDays?: NumberLike;
}

/**
 * The constants below are shared, not copied, so that a mark can be recognised by identity.
 */
interface Mark {
  key: number;
  title: string;
  color: string;
}

const normal: Mark = { key: 1, title: '当天考勤正常', color: '#1890FF' };
const missing: Mark = { key: 2, title: '当天考勤有上下班未打卡', color: 'red' };
const lateOrEarly: Mark = { key: 3, title: '当天考勤有迟到、早退', color: 'orange' };
const restDay: Mark = { key: 4, title: '当天是休息日(打卡不记录迟到/早退/缺卡)', color: 'green' };
const absent: Mark = { key: 5, title: '当天有报休或请假', color: '#33cc99' };

export const dayMarks = [normal, missing, lateOrEarly, restDay, absent];

export interface DayMark {
  date: string;
  marks: Mark[];
}

/**
 * In time or made up. A status that is absent becomes NaN and is not in order.
 */
const inOrder = (status: NumberLike) => [1, 3].includes(Number(status));

/**
 * The order of the checks ranks the outcomes: late or early wins over a missing punch, so 2 and 0
 * give `lateOrEarly`, not `missing`.
 */
function punchMark({ onStatus, offStatus, jobStatus }: AttendanceDayItem): Mark | undefined {
  if (inOrder(onStatus) && inOrder(offStatus)) return normal;
  if ([onStatus, offStatus].some((status) => Number(status) === 2)) return lateOrEarly;
  if (Number(jobStatus) !== 1) return missing;
  // On a rest day one punch in order is enough, and no punch at all is no fault, so there is no
  // mark.
  return inOrder(onStatus) || inOrder(offStatus) ? normal : undefined;
}

/**
 * Status 0 and an absent one have no entry; the undefined that comes out is filtered away in
 * `computeDayMarks`.
 */
const jobMarks: Record<number, Mark | undefined> = { 1: restDay, 2: absent, 3: absent };

/** The dots that the calendar shows for the days under one rule. */
export function computeDayMarks(items: readonly AttendanceDayItem[], ruleId: number): DayMark[] {
  return items
    .filter(({ attendanceRuleId }) => attendanceRuleId === ruleId)
    .map((item) => ({
      date: item.attendanceDate,
      marks: [punchMark(item), jobMarks[Number(item.jobStatus)]].filter((mark) => mark !== undefined),
    }));
}

/**
 * Compares by identity, so it holds for marks from `computeDayMarks` but not for copies, such as
 * ones that went through JSON.
 */
export const restedWithoutPunch = ({ marks }: DayMark) => marks.length === 1 && marks[0] === restDay;

/**
 * The order here is the order of the facts. `as const` keeps the field names literal, so that they
 * can index the summary.
 */
const counts = [
  ['迟到', 'lateDays', '次'],
  ['早退', 'leavreDays', '次'],
  ['报休', 'restApplyDays', '天'],
  ['公休', 'restDays', '天'],
  ['应出勤', 'scheduleDays', '天'],
  ['出勤', 'workDays', '天'],
] as const;

/** The month's counts that are not 0. */
export function summaryFacts(summary: AttendanceSummary): { label: string; count: number; unit: string }[] {
  // An absent count becomes 0 and is dropped, as is one that is no number, since NaN > 0 is false.
  return counts
    .map(([label, field, unit]) => ({ label, count: Number(summary[field] ?? 0), unit }))
    .filter(({ count }) => count > 0);
}

/**
 * Indexed by `jobStatus`, so the order must follow its codes.
 */
export const jobStatusNames = ['正常班次', '休息', '报休', '请假'];

const hour = 3600_000;
/**
 * Cuts off the seconds and gives texts that sort by time, in the form of `defaultInTime`.
 */
const toMinute = (time: number) => formatDate(new Date(time), 'yyyy-MM-dd hh:mm');
const timeOf = (text?: string) => getDate(text)?.getTime() ?? 0;

interface PunchStep {
  begun: boolean;
  title: string;
  /** What was not in order about the punch. */
  badge?: string;
  lines: [caption: string, value?: string][];
}

/** Both punches of a day as they stand `now`, which is yyyy-MM-dd hh:mm:ss. */
export function punchSteps(item: AttendanceDayItem, now: string): [on: PunchStep, off: PunchStep] {
  // A day without a shift may have punches all the same.
  const { defaultInTime = '', defaultOutTime } = item;
  // Whole hours: a shift from 09:00 to 17:30 counts as 8, which puts its middle at 13:00.
  const hours = Math.floor((timeOf(defaultOutTime) - timeOf(defaultInTime)) / hour);
  // The same as now being later than kq_sNum hours before the start. The comparison is strict and
  // by the minute, so the step begins one minute after that point.
  const onBegun = toMinute(timeOf(now) + kq_sNum * hour) > defaultInTime;
  const offBegun = toMinute(timeOf(now)) > toMinute(timeOf(defaultInTime) + (hours / 2) * hour);
  // Before the step has begun, the title says so even if there is a time, and there is no badge.
  // After that an absent status counts as 0, a missing punch, while 1 finds no entry and leaves
  // the badge out.
  const step = (
    begun: boolean,
    name: string,
    time: string | undefined,
    status: NumberLike,
    wrong: string,
  ) => ({
    begun,
    title: `${name} ${begun ? time || '未打卡' : '未开始'}`,
    badge: begun ? { 0: '缺卡', 2: wrong, 3: '补卡' }[Number(status ?? 0)] : undefined,
  });
  return [
    {
      ...step(onBegun, '上班', item.onTime, item.onStatus, '迟到'),
      lines: [
        ['上班时间：', defaultInTime],
        ['打卡地址：', item.onAddress],
        ['迟到描述：', item.onNote],
      ],
    },
    {
      ...step(offBegun, '下班', item.offTime, item.offStatus, '早退'),
      lines: [
        ['下班时间：', defaultOutTime],
        ['打卡地址：', item.offAddress],
        ['早退描述：', item.offNote],
      ],
    },
  ];
}
