import {
  formatDate,
  formatDateyyyyMM,
  formatDateyyyyMMdd,
  getDate,
  getlastMonth,
  parseDateyyyyMMdd,
  readProduceDate,
} from './dates';

const afternoon = new Date(2024, 2, 5, 14, 7, 9, 83);

test.each([
  ['yyyy-MM-dd hh:mm:ss', '2024-03-05 14:07:09'],
  ['M/d', '3/5'],
  ['yy年q季度', '24年1季度'],
  ['MM MM', '03 MM'],
  ['s.S', '9.83'],
])('formatDate %p gives %p', (pattern, text) => expect(formatDate(afternoon, pattern)).toBe(text));

test('a text is read as a local day', () => {
  expect(formatDateyyyyMMdd('2024-01-02')).toBe('2024-01-02');
  expect(formatDateyyyyMMdd('nonsense')).toBe('');
  expect(formatDateyyyyMM(undefined)).toBe('');
  expect(formatDate(undefined, 'yyyy')).toBe(String(new Date().getFullYear()));
  expect(parseDateyyyyMMdd('2024-01-02')).toEqual(new Date(2024, 0, 2));
  expect(Math.abs(parseDateyyyyMMdd('2024-01').getTime() - Date.now())).toBeLessThan(1000);
});

test.each([
  ['2024-05-31', '2024-04-30'],
  ['2024-03-31', '2024-02-29'],
  ['2024-01-15', '2023-12-15'],
])('a month before %p is %p', (day, before) =>
  expect(formatDateyyyyMMdd(getlastMonth(getDate(day)))).toBe(before),
);

test.each([
  ['2024-13-01', new Date(2025, 0, 1)],
  ['2024-01-02 08:30', new Date(2024, 0, 2, 8, 30)],
  ['2024-01', undefined],
  ['20240102', undefined],
  ['', undefined],
])('getDate(%p)', (text, date) => expect(getDate(text)).toEqual(date));

test.each([
  ['20220101', '2022-01-01', false],
  ['2022-01-01', '2022-01-01', false],
  ['2022-01-01 08:00', '2022-01-01', false],
  ['2022-1-1', '2022-1-1', false],
  ['2022-02-30', '2022-02-30', false],
  ['2022-13-01', '', true],
  ['202201', '202201', false],
  ['', '', false],
])('production date %p becomes %p, refused: %p', (typed, text, refused) => {
  const result = readProduceDate(typed);
  expect(result.text).toBe(text);
  expect(Boolean(result.error)).toBe(refused);
});
