import { day, madeAt, now, past } from './clock';

test.each([
  ['2026-03-01T15:59:59Z', '2026-03-01', '2026-03-01 23:59:59'],
  ['2026-03-01T16:00:00Z', '2026-03-02', '2026-03-02 00:00:00'],
])('at %s it is %s in China', (time, date, dateTime) => {
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse(time));
  expect([day(0), now()]).toEqual([date, dateTime]);
  expect(madeAt('2025-12-31 07', () => [day(0), day(1)])).toEqual(['2025-12-31', '2026-01-01']);
});

test.each(['00', '08', '23'])('what happened today happened before now, in its order: at %s', (hour) => {
  madeAt(`2026-03-02 ${hour}`, () => {
    const times = ['08:00:00', '09:07:00', '16:56:00', '23:59:59'].map((time) => past(0, time));
    expect(times).toEqual([...new Set(times)].sort());
    expect(times.filter((time) => time.slice(0, 16) > now().slice(0, 16))).toEqual([]);
    expect(past(1, '16:56:00')).toBe('2026-03-01 16:56:00');
  });
});
