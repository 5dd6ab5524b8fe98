import { kq_eNum, kq_sNum } from '@/core/constants';
import { formatDate, getDate } from '@/core/dates';
import type { AttendanceRule } from './attendanceRule';

/** 1 on duty, 2 off duty. */
export type PunchType = 1 | 2;

/** All are yyyy-MM-dd hh:mm:ss, so that they compare as texts. */
interface ShiftWindow {
  /** The on-duty window opens. */
  bf: string;
  /** Half of the shift is over: the on-duty window closes, the off-duty window opens. */
  hf: string;
  /** The off-duty window closes. */
  af: string;
  st: string;
  et: string;
}

/** A punch that can be made now; `day` is the one on which its shift begins. */
export interface ClockWindow extends ShiftWindow {
  type: PunchType;
  day: string;
}

/** Shown when no punch can be made; a rule without times has no bounds either. */
interface ClosedWindow extends Partial<ShiftWindow> {
  type?: undefined;
  day: string;
}

export const missed = '缺卡';

/** What a punch box shows for a day: the time as hh:mm, or that the punch is missing. */
type PunchEntry = { day: string } & ({ type: 1; clockTime: string } | { type: 2; offClockTime: string });

export interface Clock {
  /** The date that the windows were computed on. */
  today: string;
  windows: ClockWindow[];
  chosen: ClockWindow | ClosedWindow;
  entries: PunchEntry[];
}

const minute = 60_000;
const hour = 60 * minute;

const after = (time: string, ms: number) =>
  formatDate(new Date((getDate(time)?.getTime() ?? 0) + ms), 'yyyy-MM-dd hh:mm:ss');

function dayAfter(day: string, days: number): string {
  const date = getDate(day) ?? new Date();
  date.setDate(date.getDate() + days);
  return formatDate(date, 'yyyy-MM-dd');
}

/** The windows around a shift; both times are yyyy-MM-dd hh:mm:ss. */
export function shiftWindow(start: string, end: string): ShiftWindow {
  const length = (getDate(end)?.getTime() ?? 0) - (getDate(start)?.getTime() ?? 0);
  return {
    bf: after(start, -kq_sNum * hour),
    hf: after(start, length / 2),
    af: after(end, kq_eNum * hour),
    st: start,
    et: end,
  };
}

function windowOf(day: string, startTime?: string, endTime?: string): ShiftWindow | undefined {
  if (!startTime || !endTime) return undefined;
  const endDay = startTime > endTime ? dayAfter(day, 1) : day;
  return shiftWindow(`${day} ${startTime}:00`, `${endDay} ${endTime}:00`);
}

/** What can be punched now and what was, in the shifts of yesterday, today and tomorrow. */
export function computeClockWindows(rule: AttendanceRule, now: string): Clock {
  const today = now.slice(0, 10);
  const { startTime, endTime, yesRule } = rule;
  const todayClosed = Number(rule.todNeed) === 6;
  const yesterdayClosed = [6, 7].includes(Number(rule.yesNeed));
  const shifts = [
    { days: -1, times: yesRule, punches: rule.yesterday, closed: yesterdayClosed },
    { days: 0, times: rule, punches: rule.today, closed: todayClosed },
    { days: 1, times: rule, punches: rule.tomorrow, closed: todayClosed },
  ];
  const windows: ClockWindow[] = [];
  const entries: PunchEntry[] = [];
  for (const { days, times, punches, closed } of shifts) {
    const day = dayAfter(today, days);
    const shift = windowOf(day, times?.startTime, times?.endTime);
    if (!shift) continue;
    const { bf, hf, af } = shift;
    const on = punches?.clockTime?.slice(11, 16);
    const off = punches?.offClockTime?.slice(11, 16);
    const past = days <= 0;

    // One punch on duty closes its window; off duty the last of several counts.
    if (!on && !closed && bf <= now && now < hf) windows.push({ ...shift, type: 1, day });
    if (on) entries.push({ type: 1, day, clockTime: on });
    else if (past && now > hf) entries.push({ type: 1, day, clockTime: missed });

    if (!closed && hf <= now && now < af) windows.push({ ...shift, type: 2, day });
    if (off) entries.push({ type: 2, day, offClockTime: off });
    else if (past && now > af) entries.push({ type: 2, day, offClockTime: missed });
  }
  return {
    today,
    windows,
    chosen: windows[0] ?? { ...windowOf(today, startTime, endTime), day: today },
    entries,
  };
}

/** Whether a punch needs a reason: 1 late, 2 early, 0 neither. */
export function lateOrEarly(
  { type, day, st, hf, et }: ClockWindow,
  now: string,
  { todNeed, yesNeed }: AttendanceRule,
  today: string,
): 0 | PunchType {
  const waived = day < today ? [1, 5].includes(Number(yesNeed)) : Number(todNeed) > 0;
  if (waived) return 0;
  const [from, to] = type === 1 ? [st, hf] : [hf, et];
  return from < now && now <= to ? type : 0;
}
