/*
 * Pins down to the second when a punch can be made, what the punch boxes show and when a punch
 * needs a reason. Rules come from `rule`, a clock is computed for a time on the fixed day `today`,
 * and its windows or entries are compared as short texts. The reason cases then hand the chosen
 * window to `lateOrEarly` with a press time that may lie after the opening time. The expected
 * bounds depend on kq_sNum and kq_eNum: here windows open 2 hours before the start and close 6
 * hours after the end, so other values there break these tables.
 */
import type { AttendanceRule } from './attendanceRule';
import { type Clock, computeClockWindows, lateOrEarly, shiftWindow } from './clockWindows';

const yesterday = '2026-03-17';
const today = '2026-03-18';
const tomorrow = '2026-03-19';

/**
 * Yesterday's rule is the same shift unless `more` replaces it. It has to be there, as a rule
 * without `yesRule` gives yesterday's shift no windows at all.
 */
const rule = (startTime: string, endTime: string, more: Partial<AttendanceRule> = {}): AttendanceRule => {
  const shift = { id: 1, name: '班次', type: 1, startTime, endTime };
  return { ...shift, yesRule: shift, ...more };
};
const day = rule('09:00', '18:00');
const night = rule('22:00', '06:00');

/**
 * Reads as type, day of the shift and the bounds without year and seconds. On duty runs from `bf`
 * to `hf`, off duty from `hf` to `af`, so both types share the middle of the shift.
 */
const offered = ({ windows }: Clock) =>
  windows.map(({ type, bf, hf, af, day: of }) => {
    const [from, to] = type === 1 ? [bf, hf] : [hf, af];
    return `${type} ${of} ${from.slice(5, 16)}~${to.slice(5, 16)}`;
  });

// The lower bound counts as open and the upper one as closed: at 13:30:00 the on-duty window has
// gone and the off-duty one is there. In the case of two shifts, 06:00 to 23:00 lasts 17 hours, so
// its middle is 14:30; yesterday's off-duty window runs until 05:00 while today's on-duty one
// opens at 04:00, and 04:30 lies in both.
test.each<[string, AttendanceRule, string, string[]]>([
  ['in the morning', day, '08:00:00', [`1 ${today} 03-18 07:00~03-18 13:30`]],
  ['at the second that it opens', day, '07:00:00', [`1 ${today} 03-18 07:00~03-18 13:30`]],
  ['a second too early', day, '06:59:59', []],
  ['from the middle of the shift on', day, '13:30:00', [`2 ${today} 03-18 13:30~03-19 00:00`]],
  ['of last night', night, '01:00:00', [`1 ${yesterday} 03-17 20:00~03-18 02:00`]],
  ['of tonight', night, '21:00:00', [`1 ${today} 03-18 20:00~03-19 02:00`]],
  [
    'of yesterday after midnight',
    rule('14:00', '23:00'),
    '01:00:00',
    [`2 ${yesterday} 03-17 18:30~03-18 05:00`],
  ],
  ['of yesterday once it is over', rule('14:00', '23:00'), '05:00:00', []],
  [
    'of tomorrow before midnight',
    rule('01:00', '09:00'),
    '23:00:00',
    [`1 ${tomorrow} 03-18 23:00~03-19 05:00`],
  ],
  [
    'of two shifts at once, the older first',
    rule('06:00', '23:00'),
    '04:30:00',
    [`2 ${yesterday} 03-17 14:30~03-18 05:00`, `1 ${today} 03-18 04:00~03-18 14:30`],
  ],
  ['closed by the service', rule('09:00', '18:00', { todNeed: 6 }), '08:00:00', []],
  ['of yesterday closed by the service', rule('14:00', '23:00', { yesNeed: 7 }), '01:00:00', []],
  ['without times', rule('', ''), '08:00:00', []],
])('windows %s', (_case, of, time, windows) => {
  const clock = computeClockWindows(of, `${today} ${time}`);
  expect(offered(clock)).toEqual(windows);
  // The first window is the chosen one; with no window both sides are undefined.
  expect(clock.chosen.type).toBe(clock.windows[0]?.type);
});

// 09:00 to 17:31 is 511 minutes, half of which is 255.5, so the bound needs its seconds.
test('an odd shift has its middle at half a minute', () => {
  expect(shiftWindow(`${today} 09:00:00`, `${today} 17:31:00`).hf).toBe(`${today} 13:15:30`);
});

test.each<[string, Partial<AttendanceRule>, string, string[]]>([
  ['nothing yet', {}, '13:30:00', []],
  ['a missing punch once the window is over', {}, '13:30:01', ['缺卡']],
  ['also when the service closes the windows', { todNeed: 6 }, '13:30:01', ['缺卡']],
  [
    'both punches',
    { today: { clockTime: `${today} 08:40:11`, offClockTime: `${today} 18:02:00` } },
    '19:00:00',
    ['08:40', '18:02'],
  ],
])('the boxes show %s', (_case, more, time, shown) => {
  const { entries } = computeClockWindows({ ...day, ...more }, `${today} ${time}`);
  // Yesterday has no punches here and would add its own 缺卡 entries.
  const texts = entries
    .filter((entry) => entry.day === today)
    .map((entry) => (entry.type === 1 ? entry.clockTime : entry.offClockTime));
  expect(texts).toEqual(shown);
});

// At 15:00 the punch of 14:00 is already in the rule, yet the off-duty window stays on offer.
test('one punch on duty closes its window, off duty any number may follow', () => {
  const punched = { ...day, today: { clockTime: `${today} 08:40:00`, offClockTime: `${today} 14:00:00` } };
  expect(computeClockWindows(punched, `${today} 10:00:00`).windows).toEqual([]);
  expect(computeClockWindows(punched, `${today} 15:00:00`).windows).toHaveLength(1);
});

// The window is chosen at the first time and judged at the second. Late means after the start up
// to the middle, early means after the middle up to the end, so 18:00:00 still counts as early and
// 18:00:01 does not.
test.each<[string, string, string, Partial<AttendanceRule>, 0 | 1 | 2]>([
  ['on the second', '08:00:00', '09:00:00', {}, 0],
  ['a second late', '08:00:00', '09:00:01', {}, 1],
  ['late on a day without questions', '08:00:00', '09:00:01', { todNeed: 2 }, 0],
  ['at the middle', '13:30:00', '13:30:00', {}, 0],
  ['a second later', '13:30:00', '13:30:01', {}, 2],
  ['at the very end', '13:30:00', '18:00:00', {}, 2],
  ['a second after it', '13:30:00', '18:00:01', {}, 0],
  ['long after the window closed', '08:00:00', '14:00:00', {}, 0],
])('a punch %s', (_case, opened, pressed, more, found) => {
  const of = { ...day, ...more };
  const { chosen } = computeClockWindows(of, `${today} ${opened}`);
  // Narrows the type: without a window `chosen` has bounds at most, and `lateOrEarly` does not
  // take it.
  if (!chosen.type) throw new Error('no window');
  expect(lateOrEarly(chosen, `${today} ${pressed}`, of, today)).toBe(found);
});

// At 01:00 the night shift that began yesterday at 22:00 is on offer. A todNeed of 1 would waive
// the reason if it applied, so the answer 1 shows that yesNeed decides; its codes 1 and 5 waive.
test("yesterday's shift goes by its own code", () => {
  const of = { ...night, todNeed: 1, yesNeed: 2 };
  const { chosen } = computeClockWindows(of, `${today} 01:00:00`);
  if (!chosen.type) throw new Error('no window');
  expect(lateOrEarly(chosen, `${today} 01:00:00`, of, today)).toBe(1);
  expect(lateOrEarly(chosen, `${today} 01:00:00`, { ...of, yesNeed: 5 }, today)).toBe(0);
});
