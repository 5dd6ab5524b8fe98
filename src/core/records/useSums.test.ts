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
