/*
 * Checks which marks a day gets in the calendar and how its two punches read as the day goes on,
 * both from the one sample shift that `item` builds.
 */
import { type AttendanceDayItem, computeDayMarks, punchSteps, restedWithoutPunch } from './monthStats';

const item = (more: Partial<AttendanceDayItem>): AttendanceDayItem => ({
  attendanceDate: '2026-03-18',
  attendanceRuleId: 1,
  defaultInTime: '2026-03-18 09:00',
  defaultOutTime: '2026-03-18 17:30',
  ...more,
});

// Columns are onStatus, offStatus, jobStatus and the expected mark keys, with the punch mark
// before the job mark. A rest day without punches has no punch mark, which is what
// `restedWithoutPunch` looks for.
test.each<[string, number, number | undefined, number, number[]]>([
  ['made up', 1, 3, 0, [1]],
  ['late and missing', 2, 0, 0, [3]],
  ['both missing', 0, undefined, 0, [2]],
  ['a rest day', 0, 0, 1, [4]],
  ['a rest day with a punch', 1, 0, 1, [1, 4]],
  ['leave', 0, 0, 3, [2, 5]],
  ['a requested rest day that was worked', 1, 1, 2, [1, 5]],
])('marks of a day: %s', (_case, onStatus, offStatus, jobStatus, keys) => {
  const [day, ...others] = computeDayMarks(
    [item({ onStatus, offStatus, jobStatus }), item({ attendanceRuleId: 2 })],
    1,
  );
  expect(others).toEqual([]);
  expect(day?.marks.map(({ key }) => key)).toEqual(keys);
  expect(day && restedWithoutPunch(day)).toBe(keys.join() === '4');
});

// The shift of 8.5 hours counts as 8 whole ones, so off duty begins after 13:00, and the 30
// seconds added to each time are cut off before comparing.
test.each([
  ['07:00', '上班 未开始', '下班 未开始', undefined],
  ['07:01', '上班 未打卡', '下班 未开始', undefined],
  ['13:00', '上班 未打卡', '下班 未开始', undefined],
  ['13:01', '上班 未打卡', '下班 未打卡', '缺卡'],
])('at %s the day reads %s, %s', (time, on, off, badge) => {
  const [first, second] = punchSteps(item({}), `2026-03-18 ${time}:30`);
  expect([first.title, second.title, second.badge]).toEqual([on, off, badge]);
});
