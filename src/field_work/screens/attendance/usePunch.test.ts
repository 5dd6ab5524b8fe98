/*
 * Runs the punch hook with the real window rules, a mocked position and a fetch that records what
 * is sent. The position check stays open until a test settles it through mockFound, so a press
 * must come first, then the position, then the timers that let the submission through. The system
 * time is fixed with its zone, which makes the expected day independent of the machine.
 */
import { act, renderHook } from '@testing-library/react-native';
import { computeClockWindows } from '../../rules/attendance/clockWindows';
import { usePunch } from './usePunch';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const coarse = { latitude: 34.76, longitude: 113.62, address: '江山路' };
const fine = { latitude: 34.75, longitude: 113.62, address: '河堤路' };
/**
 * Jest lifts mock factories above the imports and lets them use outer variables whose names begin
 * with "mock".
 */
let mockPosition = coarse;
let mockFound: (answer: object) => void;
jest.mock('@/core/position', () => ({
  ...jest.requireActual('@/core/position'),
  useHeldPosition: () => ({
    position: mockPosition,
    here: {
      // A getter, so the hook reads the position of that moment, while the position beside it is
      // fixed at the render.
      get current() {
        return mockPosition;
      },
    },
    check: () =>
      new Promise((found) => {
        mockFound = found;
      }),
  }),
}));

const rule = { id: 1, name: '早班', type: 1, startTime: '09:00', endTime: '18:00', location: '34.75,113.62' };

test('a punch tells the newest position, and none follows before the rules are back', async () => {
  jest.useFakeTimers({ now: new Date('2026-03-18T08:00:00+08:00') });
  const sent = jest.fn();
  global.fetch = async (_, init) => {
    sent(JSON.parse(String(init?.body)));
    return new Response('{"code":0}');
  };
  const current = { rule, clock: computeClockWindows(rule, '2026-03-18 08:00:00') };
  const loaded = { current, loading: false, refusal: '', reload: jest.fn() };
  const { result, rerender } = renderHook(usePunch, { initialProps: loaded });
  // The press isn't awaited: it waits for mockFound, which is called later, and would hang here.
  const press = () => act(async () => void result.current.press());

  await press();
  mockPosition = fine;
  rerender(loaded);
  await act(async () => mockFound({ state: 'ok', fresh: fine }));
  await act(() => jest.advanceTimersByTimeAsync(100));
  // The fine position is the rule's own location and expects 2; the coarse one, 0.01° of latitude
  // or about 1.1 km away, expects 1 in the next test.
  const punch = { clockDay: '2026-03-18', location: '34.75,113.62', clockAddress: '河堤路', overRange: 2 };
  expect(sent.mock.calls).toEqual([[expect.objectContaining(punch)]]);
  expect(loaded.reload).toHaveBeenCalledTimes(1);

  for (const late of [{ loading: true }, { refusal: '请求超时' }]) {
    rerender({ ...loaded, ...late });
    await press();
    await act(async () => mockFound({ state: 'ok', fresh: fine }));
    await act(() => jest.advanceTimersByTimeAsync(100));
  }
  expect(sent).toHaveBeenCalledTimes(1);
  // One reload followed the punch. While loading, a press is refused without one; after a failed
  // load it asks again, which makes two.
  expect(loaded.reload).toHaveBeenCalledTimes(2);
});

test('a screen left open since the morning clocks out in the evening, wherever the worker is', async () => {
  jest.useFakeTimers({ now: new Date('2026-03-18T19:00:00+08:00') });
  const sent = jest.fn();
  global.fetch = async (_, init) => {
    sent(JSON.parse(String(init?.body)));
    return new Response('{"code":0}');
  };
  mockPosition = coarse;
  const offeredAt = (time: string) => ({ rule, clock: computeClockWindows(rule, `2026-03-18 ${time}`) });
  const reload = jest.fn(async () => offeredAt('19:00:00'));
  // The offer dates from 08:00 but the clock says 19:00, so the press has to fetch the evening's
  // offer through reload.
  const morning = { current: offeredAt('08:00:00'), loading: false, refusal: '', reload };
  const { result } = renderHook(usePunch, { initialProps: morning });
  await act(async () => void result.current.press());
  await act(async () => mockFound({ state: 'ok', fresh: coarse }));
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(sent.mock.calls).toEqual([[expect.objectContaining({ clockDay: '2026-03-18', overRange: 1 })]]);
});
