import { act, renderHook } from '@testing-library/react-native';
import type { ApiResult } from '../api';
import { dispatch, setOfflineStatus } from '../login';
import { useSums } from './useSums';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const lost = { code: 10, msg: '无法连接服务器' };
const ask = jest.fn<Promise<ApiResult<number>>, [days: string]>();
const say = jest.fn();
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

function open() {
  const { result } = renderHook(() => useSums(ask, say));
  const load = (days: string) => act(async () => void result.current.load(days));
  return { result, load };
}

beforeEach(() => {
  jest.useFakeTimers();
  ask.mockReset().mockResolvedValue(lost);
  say.mockReset();
  dispatch(setOfflineStatus(1));
});

test('sums that were lost are asked for until they come, for the newest question, and told of once', async () => {
  const { result, load } = open();
  await load('May');
  await load('June');
  await pass(10_000);
  expect(say).toHaveBeenCalledTimes(2);
  ask.mockClear();
  ask.mockImplementation(async (days) => ({ code: 0, item: days === 'June' ? 7 : 5 }));
  await pass(5000);
  expect(ask.mock.calls).toEqual([['June']]);
  expect(result.current.sums).toBe(7);
  await act(async () => dispatch(setOfflineStatus(1)));
  expect(ask).toHaveBeenCalledTimes(1);

  // A service that is down for longer than anybody asks: the next network does.
  ask.mockResolvedValue(lost);
  await load('July');
  await pass(3_600_000);
  ask.mockResolvedValue({ code: 0, item: 8 });
  await act(async () => dispatch(setOfflineStatus(1)));
  expect(result.current.sums).toBe(8);
});

test('a pull asks again for sums that were refused, which those of other rows do not stand for, and leaves others', async () => {
  const { result, load } = open();
  const pull = () => act(async () => result.current.load('May', 'pull'));
  ask.mockResolvedValueOnce({ code: 0, item: 4 });
  await load('April');
  expect(result.current).toMatchObject({ sums: 4, known: true });
  ask.mockResolvedValue({ code: 1, msg: '系统繁忙' });
  await load('May');
  expect(say).toHaveBeenCalledWith('系统繁忙');
  expect(result.current.known).toBe(false);
  ask.mockResolvedValue({ code: 0, item: 5 });
  await pull();
  expect(result.current).toMatchObject({ sums: 5, known: true });
  await pull();
  expect(ask).toHaveBeenCalledTimes(3);
});
