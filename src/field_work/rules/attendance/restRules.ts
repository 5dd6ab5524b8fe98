import { getDate } from '@/core/dates';
import type { RestRule } from './attendanceRule';

export interface HolidayDay {
  holidayName: string;
  holidayDate: string;
  /** Set on a working day that makes up for a day off. */
  offSet?: unknown;
}

interface HolidayGroup {
  holidayName: string;
  /** Days off. */
  num: number;
  startDate: string;
  /** Empty for a single day off. */
  endDate: string;
  /** The working days that make up for them, with commas between. */
  bjDate: string;
}

/** The year's holidays, each with its days off and the working days that make up for them. */
export function groupHolidays(days: readonly HolidayDay[]): HolidayGroup[] {
  const names = [...new Set(days.map(({ holidayName }) => holidayName))];
  return names.map((holidayName) => {
    const own = days.filter((day) => day.holidayName === holidayName);
    const off = own.flatMap(({ offSet, holidayDate }) => (offSet ? [] : holidayDate)).sort();
    const made = own.flatMap(({ offSet, holidayDate }) => (offSet ? holidayDate : []));
    return {
      holidayName,
      num: off.length,
      startDate: off[0] ?? '',
      endDate: off.length > 1 ? (off.at(-1) ?? '') : '',
      bjDate: made.join(','),
    };
  });
}

const day = 24 * 3600_000;

/** The week of the year that begins on Monday; the first one holds the year's first Thursday. */
function weekNumber(date: string): number {
  const when = getDate(date) ?? new Date();
  const thursday = new Date(when.getFullYear(), when.getMonth(), when.getDate() + 4 - (when.getDay() || 7));
  const newYear = new Date(thursday.getFullYear(), 0, 1);
  return 1 + Math.floor(Math.round((thursday.getTime() - newYear.getTime()) / day) / 7);
}

const weekKind = (big: boolean) => (big ? '大周(双休)' : '小周(单休)');

/** Big and small weeks alternate from the week of `cycleWeekendStart` on. */
export function currentWeekKind(cycleWeekendStart: string, cycleTurn: unknown, today: string): string {
  const same = (weekNumber(cycleWeekendStart) - weekNumber(today)) % 2 === 0;
  return weekKind(same === Boolean(cycleTurn));
}

const weekdays = ['周一', '周二', '周三', '周四', '周五', '周六', '周日'];

/** When the worker rests, by the type of his rule, as captions and values. */
export function restFacts(type: number, rest: RestRule, today: string): [caption: string, value: string][] {
  const { customWeekDays, monthOffDays, cycleWeekendStart, cycleTurn } = rest;
  if (type === 4) {
    const days = (customWeekDays ?? '').split(',').map(Number);
    return [['休息日：', weekdays.filter((_, index) => days.includes(index + 1)).join(',')]];
  }
  if (type === 3) return [['月休天数：', String(monthOffDays ?? '')]];
  if (type !== 2 || !cycleWeekendStart) return [];
  return [
    ['大小周(开始时间)：', cycleWeekendStart + weekKind(Boolean(cycleTurn))],
    ['本周：', currentWeekKind(cycleWeekendStart, cycleTurn, today)],
  ];
}

/** Rules that follow the public holidays. */
export const hasHolidays = (type: number) => type === 1 || type === 2;
