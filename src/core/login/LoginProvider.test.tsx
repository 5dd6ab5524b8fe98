import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, render } from '@testing-library/react-native';
import { lxkd_loginStorgeName } from '../constants';
import { LoginProvider } from './LoginProvider';
import { setOfflineStatus } from './loginReducer';
import { dispatch, getLoginState, watchActions } from './loginStore';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('expo-network', () => ({ getNetworkStateAsync: async () => ({ isConnected: true }) }));
jest.mock('expo-secure-store', () => ({
  getItemAsync: async () => 'T1',
  setItemAsync: async () => {},
  deleteItemAsync: async () => {},
}));

const wang = { loginPhone: '13800000001', token: 'T1', realname: '王' };

test('a sign-in that was lost is tried on behind the back of its user, ever more seldom', async () => {
  jest.useFakeTimers();
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  await AsyncStorage.setItem(lxkd_loginStorgeName, JSON.stringify(wang));
  const ask = jest.fn(async (): Promise<Response> => {
    throw new TypeError('Network request failed');
  });
  global.fetch = ask as typeof fetch;
  dispatch(setOfflineStatus(1));
  render(<LoginProvider>{null}</LoginProvider>);
  await pass(1000);
  expect(getLoginState()).toMatchObject({ logined: 0, loginning: 0, offlineLogin: wang });

  // No tab waits for it, and no screen loads again.
  const heard = jest.fn();
  const stop = watchActions(heard);
  await pass(3_600_000);
  expect(heard).not.toHaveBeenCalled();
  expect(ask.mock.calls.length).toBeGreaterThan(50);
  expect(ask.mock.calls.length).toBeLessThan(70);
  stop();

  ask.mockImplementation(async () => new Response(JSON.stringify({ code: 0, item: wang })));
  await pass(60_000);
  expect(getLoginState()).toMatchObject({ logined: 1, login: wang });
  ask.mockClear();
  await pass(600_000);
  expect(ask).not.toHaveBeenCalled();
});
