import { act, renderHook } from '@testing-library/react-native';
import { useLookups } from './useLookups';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

test('an empty list is asked for once, also with requests that are written anew at every drawing', async () => {
  const workers = jest.fn(async () => ({ code: 0, item: [] }));
  const { result } = renderHook(() => useLookups({ workers: () => workers() }));
  for (const _ of [1, 2, 3]) await act(async () => undefined);
  expect(result.current.lists.workers).toEqual([]);
  expect(workers).toHaveBeenCalledTimes(1);
});
