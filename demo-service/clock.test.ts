import { day, madeOn, now } from './clock';

test.each([
  ['2026-03-01T15:59:59Z', '2026-03-01', '2026-03-01 23:59:59'],
  ['2026-03-01T16:00:00Z', '2026-03-02', '2026-03-02 00:00:00'],
])('at %s it is %s in China', (time, date, dateTime) => {
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse(time));
  expect([day(0), now()]).toEqual([date, dateTime]);
  expect(madeOn('2025-12-31', () => [day(0), day(1)])).toEqual(['2025-12-31', '2026-01-01']);
});
