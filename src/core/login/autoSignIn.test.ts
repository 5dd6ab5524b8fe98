import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { initClientHeader } from '../api';
import { login_storageName, lxkd_loginStorgeName } from '../constants';
import { autoSignIn } from './autoSignIn';
import { login, logout, setOfflineSkip } from './loginReducer';
import { dispatch, getLoginState } from './loginStore';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('expo-network', () => ({ getNetworkStateAsync: async () => ({ isConnected: true }) }));
jest.mock('expo-secure-store', () => {
  const store = new Map<string, string>();
  return {
    getItemAsync: jest.fn(async (key: string) => store.get(key) ?? null),
    setItemAsync: async (key: string, text: string) => void store.set(key, text),
    deleteItemAsync: async (key: string) => void store.delete(key),
  };
});

const tokenKey = 'bsv_rn_login_token';
const draftKey = 'xsbusinessStorage';
const wang = { loginPhone: '13800000001', token: 'T1', realname: '王' };
const li = { loginPhone: '13800000002', token: 'T2', realname: '李' };

const settled = () => new Promise((done) => setTimeout(done, 5));

/** Starts the client with a stored token and an unsaved order; the service answers when the test says so. */
async function start() {
  dispatch(logout());
  await settled();
  await AsyncStorage.clear();
  await SecureStore.setItemAsync(tokenKey, 'T1');
  await AsyncStorage.setItem(draftKey, '{}');
  await AsyncStorage.setItem(lxkd_loginStorgeName, JSON.stringify({ realname: '王' }));
  let answer = (_reply: Response | Error) => {};
  global.fetch = jest.fn(
    () =>
      new Promise<Response>((resolve, reject) => {
        answer = (reply) => (reply instanceof Error ? reject(reply) : resolve(reply));
      }),
  );
  const signingIn = autoSignIn();
  await settled();
  return async (reply: object | Error) => {
    answer(reply instanceof Error ? reply : new Response(JSON.stringify(reply)));
    await signingIn;
    await settled();
  };
}

const kept = async () => [await SecureStore.getItemAsync(tokenKey), await AsyncStorage.getItem(draftKey)];

test('an iPhone hands nobody the sign-in of a client that was deleted', async () => {
  await AsyncStorage.clear();
  await SecureStore.setItemAsync(tokenKey, 'T1');
  await initClientHeader();
  expect(await SecureStore.getItemAsync(tokenKey)).toBeNull();
  await SecureStore.setItemAsync(tokenKey, 'T2');
  await initClientHeader();
  expect(await SecureStore.getItemAsync(tokenKey)).toBe('T2');
});

test('the stored token signs in; the last user may work offline until the answer comes', async () => {
  const answer = await start();
  expect(getLoginState()).toMatchObject({ logined: 0, loginning: 1, offlineLogin: { realname: '王' } });
  await answer({ code: 0, item: wang });
  expect(getLoginState()).toMatchObject({ logined: 1, loginning: 0, login: wang });
});

test.each([
  ['a lost connection', new TypeError('Network request failed')],
  ['a fault of the service', { code: 500 }],
  ["a gateway's words", { error: 'Bad Gateway' }],
  ['a record without its user', { code: 0, item: {} }],
])('%s does not sign out', async (_, reply) => {
  const answer = await start();
  await answer(reply);
  expect(getLoginState()).toMatchObject({ logined: 0, loginning: 0 });
  expect(await kept()).toEqual(['T1', '{}']);
});

test('a refused token goes, and the unsaved order waits for its user', async () => {
  const refuse = await start();
  await refuse({ code: 1, msg: '登录已过期' });
  expect(getLoginState()).toMatchObject({ logined: 0, loginning: 0 });
  expect(await kept()).toEqual([null, '{}']);
});

test('a token that is refused late leaves his record to who works in offline mode by then', async () => {
  const refuse = await start();
  dispatch(setOfflineSkip({ isLx: 1 }));
  await refuse({ code: 2, msg: '登录已过期' });
  expect(getLoginState()).toMatchObject({ loginning: 0, offlineLogin: { realname: '王' } });
  expect(await AsyncStorage.getItem(lxkd_loginStorgeName)).not.toBeNull();
  dispatch(setOfflineSkip({ isLx: 0 }));
});

test.each([
  ['refusal', { code: 1, msg: '登录已过期' }],
  ['acceptance', { code: 0, item: wang }],
])('a late %s changes nothing for who signed in by hand meanwhile', async (_, reply) => {
  const answer = await start();
  dispatch(login(li));
  await answer(reply);
  expect(getLoginState()).toMatchObject({ logined: 1, loginning: 0, login: li });
  expect(await kept()).toEqual(['T2', '{}']);
});

test('a device that is too full for another user lets go of the tabs', async () => {
  const answer = await start();
  await AsyncStorage.setItem(login_storageName, JSON.stringify(li));
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('QuotaExceededError'));
  await answer({ code: 0, item: wang });
  expect(getLoginState()).toMatchObject({ logined: 0, loginning: 0 });
});

test('a secure store that can not be read signs nobody out', async () => {
  const locked = new Error('User interaction is not allowed.');
  jest.mocked(SecureStore.getItemAsync).mockRejectedValueOnce(locked).mockRejectedValueOnce(locked);
  await start();
  expect(fetch).not.toHaveBeenCalled();
  expect(await kept()).toEqual(['T1', '{}']);
});
