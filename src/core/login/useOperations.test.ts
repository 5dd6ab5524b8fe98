import { act, renderHook } from '@testing-library/react-native';
import { login, setOfflineStatus } from './loginReducer';
import { dispatch } from './loginStore';
import { useOperations } from './useOperations';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const operations = ['审核', '终端结算'];

test('a right whose answer was lost is granted once the service is reached', async () => {
  jest.useFakeTimers();
  dispatch(login({ loginPhone: '13800000001' }));
  let reached = false;
  global.fetch = async () => {
    if (!reached) throw new Error('lost');
    return new Response('{"code":0,"item":{"canOperations":["审核"]}}');
  };
  const { result } = renderHook(() => useOperations('销售', '终端陈列检查', operations));
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await wait(100);
  // Nothing is offered, and nobody waits for it.
  expect(result.current).toEqual([]);
  reached = true;
  await wait(5000);
  expect(result.current).toEqual(['审核']);

  // A shop without reception, for longer than anybody keeps asking.
  reached = false;
  await act(async () => void dispatch(login({ loginPhone: '13800000001' })));
  await wait(600_000);
  reached = true;
  await act(async () => void dispatch(setOfflineStatus(1)));
  await wait(100);
  expect(result.current).toEqual(['审核']);
});
