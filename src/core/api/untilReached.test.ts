import { dispatch, login, logout, setOfflineStatus } from '../login';
import { type ApiResult, answerCodes } from './contract';
import { untilReached } from './untilReached';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const ask = jest.fn<Promise<ApiResult<string>>, []>();
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  ask.mockReset().mockResolvedValue({ code: answerCodes.notReached });
});

test('what was asked in a cellar is not asked there again, but once there is a network', async () => {
  dispatch(setOfflineStatus(0));
  const answer = untilReached(ask, () => true);
  await pass(3_600_000);
  expect(ask).toHaveBeenCalledTimes(1);
  ask.mockResolvedValue({ code: 0, item: '主仓库' });
  dispatch(setOfflineStatus(1));
  await pass(5000);
  expect(await answer).toEqual({ code: 0, item: '主仓库' });
});

test('what a user asked is not asked for nobody, but once he is signed in again', async () => {
  dispatch(login({ loginPhone: '13800000001' }));
  const answer = untilReached(ask, () => true);
  dispatch(logout());
  await pass(60_000);
  expect(ask).toHaveBeenCalledTimes(1);
  ask.mockResolvedValue({ code: 0 });
  dispatch(login({ loginPhone: '13800000001' }));
  await pass(5000);
  expect(await answer).toEqual({ code: 0 });
});

test('nobody asks for ever a service that is down, nor for a screen that was left', async () => {
  dispatch(setOfflineStatus(1));
  const answer = untilReached(ask, () => true);
  await pass(3_600_000);
  expect(await answer).toEqual({ code: answerCodes.notReached });

  ask.mockClear();
  let open = true;
  const left = untilReached(ask, () => open);
  await pass(5000);
  open = false;
  await pass(60_000);
  expect(await left).toEqual({ code: answerCodes.notReached });
  expect(ask).toHaveBeenCalledTimes(2);
});
