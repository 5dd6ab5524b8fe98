import { act, renderHook } from '@testing-library/react-native';
import { type ApiResult, answerCodes } from '@/core/api';
import { dispatch, setOfflineStatus } from '@/core/login';
import type { OpenVisit } from '../../../rules/visits/openVisit';
import { useVisit } from './useVisit';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

beforeEach(() => {
  jest.useFakeTimers();
});

test('a visit that has begun stays on screen when the network comes back', async () => {
  const doing = jest.fn(async () => ({ code: answerCodes.notReached }));
  const { result } = renderHook(() =>
    useVisit({ id: 3, name: '好邻居' }, { doing, end: async () => true, leave: () => {} }),
  );
  await act(async () => {});
  await act(async () => void dispatch(setOfflineStatus(1)));
  expect(doing).toHaveBeenCalledTimes(2);
  await act(async () => result.current.begin({ id: 9, customerId: 3 }));
  await act(async () => void dispatch(setOfflineStatus(1)));
  expect(doing).toHaveBeenCalledTimes(2);
  expect(result.current).toMatchObject({ state: 'ready', visit: { id: 9 } });
});

test('a visit in progress appears although the first answer was lost', async () => {
  const doing = jest
    .fn(async (): Promise<ApiResult<OpenVisit>> => ({ code: 0, item: { id: 9, customerId: 3 } }))
    .mockResolvedValueOnce({ code: answerCodes.notReached });
  const { result } = renderHook(() =>
    useVisit({ id: 3, name: '好邻居' }, { doing, end: async () => true, leave: () => {} }),
  );
  await act(async () => {});
  // The customer is shown meanwhile.
  expect(result.current.state).toBe('ready');
  expect(result.current.visit).toBeUndefined();
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(result.current).toMatchObject({ state: 'ready', visit: { id: 9 } });
});

test('a visit that was left open on another day does not take the place of a new one', async () => {
  const item = { id: 9, customerId: 3, visitDate: '2026-01-01' };
  const { result } = renderHook(() =>
    useVisit(
      { id: 3, name: '好邻居' },
      {
        doing: async () => ({ code: 0, item }),
        today: () => '2026-01-02',
        end: async () => true,
        leave: () => {},
      },
    ),
  );
  await act(async () => {});
  expect(result.current.state).toBe('asking');
});
