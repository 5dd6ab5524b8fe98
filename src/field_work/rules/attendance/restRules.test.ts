/*
 * Checks the texts about rest: holidays grouped by name, whether a week is big or small, and the
 * rest days that a rule grants.
 */
import { currentWeekKind, groupHolidays, restFacts } from './restRules';

/**
 * In `offSet` 0 is a day off and 1 a day worked to make up for it.
 */
const days = (holidayName: string, offSet: number, ...dates: string[]) =>
  dates.map((holidayDate) => ({ holidayName, holidayDate, offSet }));

test('holidays with the days that make up for them', () => {
  const groups = groupHolidays([
    ...days('元旦', 0, '2026-01-01'),
    ...days('春节', 1, '2026-02-14'),
    ...days('春节', 0, '2026-02-16', '2026-02-17', '2026-02-18'),
    ...days('春节', 1, '2026-02-28'),
    ...days('调休', 1, '2026-05-09'),
  ]);
  // `num` counts the days off alone. A single day leaves `endDate` empty, and make-up days are
  // joined whether they fall before or after the holiday.
  expect(groups).toEqual([
    { holidayName: '元旦', num: 1, startDate: '2026-01-01', endDate: '', bjDate: '' },
    {
      holidayName: '春节',
      num: 3,
      startDate: '2026-02-16',
      endDate: '2026-02-18',
      bjDate: '2026-02-14,2026-02-28',
    },
    { holidayName: '调休', num: 0, startDate: '', endDate: '', bjDate: '2026-05-09' },
  ]);
});

// Weeks run from Monday: 2026-03-15 is a Sunday and still belongs to the small week from 03-09. In
// the last case the start is a Sunday and today the Monday before it, in the same week.
test.each([
  ['2026-03-02', 1, '2026-03-16', '大周(双休)'],
  ['2026-03-02', 1, '2026-03-15', '小周(单休)'],
  ['2026-03-02', 0, '2026-03-09', '大周(双休)'],
  ['2026-03-08', 1, '2026-03-02', '大周(双休)'],
])('big and small weeks from %s (%s): %s is a %s', (start, turn, today, kind) => {
  expect(currentWeekKind(start, turn, today)).toBe(kind);
});

// Weekdays come out sorted, whatever their order in the rule.
test('rest days by the type of the rule', () => {
  expect(restFacts(4, { customWeekDays: '7,6,1' }, '')).toEqual([['休息日：', '周一,周六,周日']]);
  expect(restFacts(3, { monthOffDays: 4 }, '')).toEqual([['月休天数：', '4']]);
  expect(restFacts(1, {}, '')).toEqual([]);
});
