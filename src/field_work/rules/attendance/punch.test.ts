/*
 * Follows a press from the offer on the screen to a refusal or a punch. `offered` computes the
 * clock for a time of the fixed day; `punchAt`, `isOpen` and `offerAt` are then asked about that
 * same time or a later one. Positions and the outcome of the position check are handed in, so
 * nothing is located here.
 */
import { type ClockWindow, computeClockWindows } from './clockWindows';
import { isOpen, offerAt, punchAt } from './punch';

/**
 * No `yesRule`, so yesterday's shift offers nothing unless a test adds one.
 */
const rule = { id: 1, name: '早班', type: 1, startTime: '09:00', endTime: '18:00', location: '34.75,113.62' };
const day = '2026-03-18';
const offered = (time: string) => computeClockWindows(rule, `${day} ${time}`);

const there = { latitude: 34.75, longitude: 113.62, address: '河堤路' };
const unnamed = { ...there, address: '' };
/**
 * A hundredth of a degree of latitude is about 1.1 km, well beyond the 300 metres allowed.
 */
const away = { ...there, latitude: 34.76 };

// Distance refuses a punch on duty, while off duty it is merely noted as `overRange` 1. A fresh
// position without an address gives way to the held one if that has an address by now.
test.each<[string, Partial<Parameters<typeof punchAt>[2]>, string, object]>([
  ['no position', { state: 'no fix', fresh: undefined }, '08:00', { text: '未找到定位信息，不能打卡！' }],
  ['a distance that is unknown', { state: 'unknown' }, '08:00', { text: '定位出错，请重新操作！' }],
  [
    'a phone that moved',
    { state: 'moved', fresh: away },
    '08:00',
    { text: /^最新定位与位置信息偏差大于：50米/ },
  ],
  ['on duty elsewhere', { fresh: away }, '08:00', { text: '当前位置大于300米，不在打卡范围！' }],
  ['off duty elsewhere', { fresh: away, held: away }, '19:00', { overRange: 1, why: 0 }],
  ['a place without a name', { fresh: unnamed, held: unnamed }, '08:00', { title: '提示' }],
  [
    'a name that came later',
    { fresh: unnamed, held: there },
    '08:00',
    { where: there, overRange: 2, why: 0 },
  ],
  ['too late', {}, '09:01', { ruleId: 1, day, why: 1 }],
  ['too early', {}, '17:00', { why: 2 }],
])('a press with %s', (_case, found, time, wanted) => {
  const clock = offered(`${time}:00`);
  const all = { state: 'ok' as const, fresh: there, held: there, ...found };
  const pressed = punchAt({ rule, clock }, clock.chosen as ClockWindow, all, `${day} ${time}:00`);
  // Refusals and punches are flattened into one object, so that a row names just the fields it
  // cares about.
  const answer = 'refused' in pressed ? pressed.refused : { ...pressed.punch, why: pressed.why };
  const { text, ...others } = wanted as { text?: string | RegExp };
  expect(answer).toMatchObject({ ...others, ...(text && { text: expect.stringMatching(text) }) });
});

// The chosen window is judged, not the clock anew: at 06:00 nothing was on offer, so 07:30 is
// refused although a window is open by then.
test.each([
  ['08:00:00', `${day} 13:29:59`, true],
  ['08:00:00', `${day} 13:30:00`, false],
  ['19:00:00', `${day} 23:59:59`, true],
  ['19:00:00', '2026-03-19 00:00:00', false],
  ['06:00:00', `${day} 07:30:00`, false],
])('what was offered at %s can be punched at %s: %s', (opened, now, open) => {
  expect(isOpen(offered(opened), now)).toBe(open);
});

// Yesterday's 20:00 to 08:00 can be punched off duty until 14:00, today's shift on duty from
// 07:00. At 06:50 there is one window, at 08:40 there are two, so the offer is renewed but keeps
// its choice.
test('whose shift changed overnight can punch by both rules, on a screen that stayed open too', () => {
  const changed = { ...rule, yesRule: { ...rule, startTime: '20:00', endTime: '08:00' } };
  const offer = { rule: changed, clock: computeClockWindows(changed, `${day} 06:50:00`) };
  const { clock } = offerAt(offer, `${day} 08:40:00`);
  expect(clock.windows.map((window) => [window.type, window.day])).toEqual([
    [2, '2026-03-17'],
    [1, day],
  ]);
  expect(clock.chosen).toEqual(offer.clock.chosen);
});

// On the next day the old offer comes back as it was, since its punches belong to the former day.
test.each([
  ['05:00:00', `${day} 05:59:59`, undefined],
  ['05:00:00', `${day} 07:00:00`, 1],
  ['08:00:00', `${day} 13:30:00`, 2],
  ['19:00:00', '2026-03-19 07:00:00', 2],
])('a screen that was opened at %s offers at %s the punch %s', (opened, now, type) => {
  const offer = { rule, clock: offered(opened) };
  const later = offerAt(offer, now);
  expect(later.clock.chosen.type).toBe(type);
  // Identity matters: an offer that still holds is returned itself, not an equal copy.
  expect(later === offer).toBe(type === offer.clock.chosen.type);
});
