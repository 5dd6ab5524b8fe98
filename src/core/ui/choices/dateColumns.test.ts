import { type DateLimits, type DateMode, dateColumns, readParts, writeParts } from './dateColumns';

const now = { year: 2026, month: 3, day: 18, hour: 14, minute: 26 };

test.each<[DateMode, string, string]>([
  ['date', '2024-02-29', '2024-02-29'],
  ['date', '2024-02-29 10:20:30', '2024-02-29'],
  ['date', '', '2026-03-18'],
  ['date', '202511', '2025-11-18'],
  ['date', '2025031', '2025-03-01'],
  ['time', '08:05', '08:05'],
  ['time', '2024-02-29 08:05', '08:05'],
  ['datetime', '2024-02-29 08:05:59', '2024-02-29 08:05'],
  ['datetime', '2024-02-29', '2024-02-29 14:26'],
  ['year', '2020', '2020'],
  ['month', '2020-07', '2020-07'],
])('a %s picker opened with "%s" stands at "%s"', (mode, text, shown) => {
  expect(writeParts(readParts(text, mode, now), mode)).toBe(shown);
});

test.each<[string, DateLimits, string, number, string]>([
  ['2023-02-31', {}, '2023-02-28', 2, '28日'],
  ['2024-02-31', {}, '2024-02-29', 2, '29日'],
  ['2026-05-20', { max: '2026-03-18' }, '2026-03-18', 1, '3月'],
  ['2026-05-20', { min: '2026-05-25' }, '2026-05-25', 2, '31日'],
  ['2010-01-01', { min: '2000-01-01', max: '2030-12-31' }, '2010-01-01', 0, '2030年'],
])('%s within %p moves to %s, and column %i ends at %s', (text, limits, date, column, last) => {
  const { parts, columns } = dateColumns(readParts(text, 'date', now), 'date', limits, now);
  expect(writeParts(parts, 'date')).toBe(date);
  expect(columns[column]?.options.at(-1)?.label).toBe(last);
});

test.each<[string, DateLimits, number[]]>([
  ['1960-05-01', {}, [1960, 1961, 2055, 2056]],
  ['9999-12-31', {}, [1996, 1997, 2056, 9999]],
  ['0001-01-01', {}, [1, 1996, 2055, 2056]],
  ['2026-05-01', { min: '2020-01-01', max: '9999-12-31' }, [2020, 2021, 2055, 2056]],
])('the years around %s within %p', (text, limits, ends) => {
  const { columns } = dateColumns(readParts(text, 'date', now), 'date', limits, now);
  const years = columns[0]?.options.map(({ value }) => value) ?? [];
  expect([...years.slice(0, 2), ...years.slice(-2)]).toEqual(ends);
});
