import { act, renderHook } from '@testing-library/react-native';
import type { ApiResult } from '../api';
import { dispatch, setOfflineStatus } from '../login';
import { useSums } from './useSums';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

test('sums that were lost with the network are asked for again, for the newest question', async () => {
  const answers: ApiResult<number>[] = [{ code: 0, item: 5 }, { code: 10 }, { code: 0, item: 7 }];
  const ask = jest.fn(async (_days: string) => answers.shift() ?? { code: 1 });
  const { result } = renderHook(() => useSums(ask));
  await act(() => result.current.load('May'));
  await act(() => result.current.load('June'));
  expect(result.current.sums).toBe(5);
  await act(async () => dispatch(setOfflineStatus(1)));
  expect(ask.mock.calls).toEqual([['May'], ['June'], ['June']]);
  expect(result.current.sums).toBe(7);
  await act(async () => dispatch(setOfflineStatus(1)));
  expect(ask).toHaveBeenCalledTimes(3);
});

test('a question that was lost does not come back over a newer one', async () => {
  const late: ((answer: ApiResult<string>) => void)[] = [];
  const ask = jest.fn((_days: string) => new Promise<ApiResult<string>>((resolve) => late.push(resolve)));
  const { result } = renderHook(() => useSums(ask));
  act(() => void result.current.load('May'));
  await act(async () => late[0]?.({ code: 10 }));
  act(() => void result.current.load('June'));
  act(() => dispatch(setOfflineStatus(1)));
  await act(async () => {
    for (const [call, answer] of late.entries()) answer({ code: 0, item: `sums of ${ask.mock.calls[call]}` });
  });
  expect(result.current.sums).toBe('sums of June');
});
