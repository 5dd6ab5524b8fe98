import type { ReplyOf, RowOf } from '../../../src/core/api/contract';
import { day, now } from '../../clock';
import { handlers, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { randomFrom, twoDigits } from '../../sample/random';
import { absenceOn } from './leave';

type Rule = RowOf<{ list: ReplyOf<'/attendance/rule/worker/rule'>; total: number }>;
type Stats = ReplyOf<'/attendance/statistics/daily/personal'>;
type DayItem = NonNullable<Stats['attendanceItemList']>[number];

const warehouse = '34.867200,113.616900';

/** Whoever tries the client can punch anywhere at any hour under one of them, and is refused under others. */
const rules: Omit<Rule, 'yesRule'>[] = [
  {
    id: 1,
    name: '外勤不限地点',
    startTime: '08:00',
    endTime: '20:00',
    location: '',
    type: 1,
    offRule: { customWeekDays: '6,7' },
  },
  {
    id: 2,
    name: '仓库早班',
    startTime: '08:30',
    endTime: '17:30',
    location: warehouse,
    type: 2,
    offRule: { cycleWeekendStart: '2026-01-05', cycleTurn: 1 },
  },
  {
    id: 3,
    name: '仓库中班',
    startTime: '14:00',
    endTime: '23:00',
    location: warehouse,
    type: 4,
    offRule: { customWeekDays: '3,7' },
  },
  {
    id: 4,
    name: '夜班不限地点',
    startTime: '20:00',
    endTime: '08:00',
    location: '',
    type: 3,
    offRule: { monthOffDays: 4 },
  },
];

interface Punches {
  id: number;
  workerId: number;
  ruleId: number;
  day: string;
  clockTime?: string;
  offClockTime?: string;
  onAddress?: string;
  offAddress?: string;
  onNote?: string;
  offNote?: string;
}

const oneDay = 24 * 3600_000;
const daysBack = 75;

const later = (time: string, ms: number) =>
  new Date(Date.parse(`${time.replace(' ', 'T')}Z`) + ms).toISOString().slice(0, 19).replace('T', ' ');

const isWeekend = (date: string) => [0, 6].includes(new Date(date).getUTCDay());

function shiftOf({ startTime = '', endTime = '' }: Omit<Rule, 'yesRule'>, date: string) {
  const start = `${date} ${startTime}:00`;
  const end = later(`${date} ${endTime}:00`, startTime > endTime ? oneDay : 0);
  const length = Date.parse(`${end}Z`) - Date.parse(`${start}Z`);
  return { start, end, middle: later(start, length / 2) };
}

/** The last months of everybody: mostly in time, now and then late, early or forgotten. */
function samplePunches(company: Company): Punches[] {
  const address = '河南省郑州市惠济区江山路128号';
  return company.workers.flatMap(({ id: workerId }) => {
    const random = randomFrom(workerId * 17);
    return Array.from({ length: daysBack }, (_, index): Punches | undefined => {
      const date = day(index - daysBack);
      const late = random.whole(1, 12) === 1;
      const early = random.whole(1, 15) === 1;
      const forgotten = random.whole(1, 18) === 1;
      const minutes = twoDigits(random.whole(3, 50));
      if (isWeekend(date)) return undefined;
      return {
        id: workerId * 1000 + index,
        workerId,
        ruleId: 1,
        day: date,
        clockTime: `${date} ${late ? '08' : '07'}:${minutes}:20`,
        onAddress: address,
        onNote: late ? '路上堵车' : undefined,
        ...(!forgotten && {
          offClockTime: `${date} ${early ? '19' : '20'}:${minutes}:45`,
          offAddress: address,
          offNote: early ? '提前去客户处收款' : undefined,
        }),
      };
    }).filter((punches) => punches !== undefined);
  });
}

const punchesOf = (company: Company) => company.table('punches', () => samplePunches(company));

function dayItem(company: Company, workerId: number, rule: (typeof rules)[number], date: string): DayItem {
  const punches = punchesOf(company).find(
    (one) => one.workerId === workerId && one.ruleId === rule.id && one.day === date,
  );
  const { start, end } = shiftOf(rule, date);
  const { clockTime, offClockTime, onAddress, offAddress, onNote, offNote } = punches ?? {};
  const jobStatus = absenceOn(company, workerId, date) ?? (rule.type === 1 && isWeekend(date) ? 1 : 0);
  // Nobody comes late to a day off, nor leaves it early.
  const wrong = jobStatus === 1 ? 1 : 2;
  return {
    attendanceDate: date,
    attendanceRuleId: rule.id,
    defaultInTime: start.slice(0, 16),
    defaultOutTime: end.slice(0, 16),
    onStatus: !clockTime ? 0 : clockTime > start ? wrong : 1,
    offStatus: !offClockTime ? 0 : offClockTime <= end ? wrong : 1,
    jobStatus,
    onTime: clockTime?.slice(11, 16),
    offTime: offClockTime?.slice(11, 16),
    onAddress,
    offAddress,
    onNote,
    offNote,
  };
}

/** The usual rule counts every day, the others those on which the worker punched under them. */
function monthOf(company: Company, workerId: number, month: string): Stats {
  const dates = Array.from({ length: daysBack + 1 }, (_, index) => day(index - daysBack)).filter((date) =>
    date.startsWith(month),
  );
  const items = rules.map((rule) =>
    dates
      .map((date) => dayItem(company, workerId, rule, date))
      .filter(({ onTime, offTime }) => rule.id === 1 || onTime || offTime),
  );
  return {
    attendanceItemList: items.flat(),
    summeringResult: rules.flatMap(({ id, name }, index) => {
      const own = items[index] ?? [];
      const count = (holds: (item: DayItem) => boolean) => own.filter(holds).length;
      if (own.length === 0) return [];
      return {
        ruleId: id,
        attendanceRuleName: name,
        lateDays: count(({ onStatus }) => onStatus === 2),
        leavreDays: count(({ offStatus }) => offStatus === 2),
        restApplyDays: count(({ jobStatus }) => jobStatus === 2),
        restDays: count(({ jobStatus }) => jobStatus === 1),
        scheduleDays: count(({ jobStatus }) => jobStatus === 0),
        workDays: count(({ onTime, offTime }) => Boolean(onTime || offTime)),
      };
    }),
  };
}

/** Holiday, first day off, number of days off, and the working days that make up for them. */
const holidays: [name: string, start: string, days: number, ...made: string[]][] = [
  ['元旦', '01-01', 3, '01-04'],
  ['春节', '02-15', 9, '02-14', '02-28'],
  ['清明节', '04-04', 3],
  ['劳动节', '05-01', 5, '05-09'],
  ['端午节', '06-19', 3],
  ['中秋节', '09-25', 3],
  ['国庆节', '10-01', 7, '09-20', '10-10'],
];

export const attendanceHandlers = handlers({
  '/attendance/rule/worker/rule': (_, { company, user: { workerId } }) => {
    /** Nobody is asked why he is late on a day of leave. */
    const need = (date: string) => (absenceOn(company, workerId, date) ? 1 : 0);
    const found = rules.map((rule): Rule => {
      const punched = (date: string) =>
        punchesOf(company).find(
          (one) => one.workerId === workerId && one.ruleId === rule.id && one.day === date,
        );
      return {
        ...rule,
        todNeed: need(day(0)),
        yesNeed: need(day(-1)),
        today: punched(day(0)),
        yesterday: punched(day(-1)),
        tomorrow: punched(day(1)),
        yesRule: { ...rule, ...rule.offRule },
      };
    });
    return reply(found);
  },
  '/attendance/create': (punch, { company, user: { workerId } }) => {
    const { ruleId, clockDay, clockAddress, note } = punch;
    const rule = rules.find(({ id }) => id === ruleId);
    if (!rule) return refuse('考勤规则不存在或已停用！');
    const all = punchesOf(company);
    let own = all.find((one) => one.workerId === workerId && one.ruleId === ruleId && one.day === clockDay);
    const time = now();
    const onDuty = time < shiftOf(rule, clockDay).middle;
    if (onDuty && own?.clockTime) return refuse('上班卡已打，不能重复打卡！');
    if (!own) {
      own = { id: Math.max(0, ...all.map(({ id }) => id)) + 1, workerId, ruleId, day: clockDay };
      all.push(own);
    }
    Object.assign(
      own,
      onDuty
        ? { clockTime: time, onAddress: clockAddress, onNote: note }
        : { offClockTime: time, offAddress: clockAddress, offNote: note },
    );
    return reply(null);
  },
  '/attendance/statistics/daily/personal': ({ month }, { company, user: { workerId } }) =>
    reply(monthOf(company, workerId, month)),
  '/system/definition/current/year/holiday/list': () => {
    const year = day(0).slice(0, 4);
    return reply(
      holidays.flatMap(([holidayName, start, days, ...made]) => [
        ...Array.from({ length: days }, (_, index) => ({
          holidayName,
          holidayDate: later(`${year}-${start} 00:00:00`, index * oneDay).slice(0, 10),
          offSet: 0,
        })),
        ...made.map((date) => ({ holidayName, holidayDate: `${year}-${date}`, offSet: 1 })),
      ]),
    );
  },
});
