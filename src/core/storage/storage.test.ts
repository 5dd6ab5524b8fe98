import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  addStorage,
  forgetUser,
  lineWidthOf,
  loginoutRemoveStorage,
  ofOneUser,
  storage,
  unsentRecords,
} from '.';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

test('what one user leaves is emptied for the next, but not what belongs to the device', async () => {
  const kept = ['bsv_app_login', 'bsv_rn_printer_name', 'firstUser'] as const;
  const gone = [
    'waitingPhotos',
    'lxkdxsEditdSaveStorageName-7',
    'bsv_rn_login_token',
    'xsdlb_searchStorage',
    'businessConfigStorage',
  ] as const;
  for (const key of [...kept, ...gone]) await storage.set(key, '[1, 2]');
  expect(await unsentRecords()).toBe(2);
  const forget = jest.fn();
  ofOneUser(forget);
  await forgetUser('13800000009');
  expect([...(await AsyncStorage.getAllKeys())].sort()).toEqual(kept);
  expect(forget).toHaveBeenCalledTimes(1);
});

test('documents under work wait for their user while colleagues use the device', async () => {
  await AsyncStorage.clear();
  await storage.set('bsv_app_login', '{"loginPhone":"138"}');
  const orderOf = async (phone: string) => {
    await forgetUser(phone);
    return storage.get('xsbusinessStorage');
  };
  await storage.set('xsbusinessStorage', 'of 138');
  expect(await orderOf('139')).toBeNull();
  await storage.set('xsbusinessStorage', 'of 139');
  expect(await orderOf('137')).toBeNull();
  expect([await orderOf('138'), await orderOf('139')]).toEqual(['of 138', 'of 139']);
  await storage.remove('xsbusinessStorage');
  expect([await orderOf('138'), await orderOf('139')]).toEqual(['of 138', null]);
});

test('a sign-out keeps what its user has not saved yet', async () => {
  const kept = ['bsv_app_login', 'xsbj_p_storageName', 'xsbusinessStorage'] as const;
  await AsyncStorage.clear();
  for (const key of [...kept, 'lxkdOfflineLoginStorageName'] as const) await storage.set(key, '1');
  loginoutRemoveStorage();
  expect([...(await AsyncStorage.getAllKeys())].sort()).toEqual(kept);
});

test('a value that says nothing removes its key', async () => {
  addStorage('lxpzStorage', true);
  expect(await storage.get('lxpzStorage')).toBe('true');
  addStorage('lxpzStorage', 0);
  expect(await storage.get('lxpzStorage')).toBeNull();
});

test.each([
  [60, 1, 32],
  [58, 1, 30],
  [80, 1, 42],
  [110, 1, 58],
  ['80', 2, 21],
  [110, 2, 29],
  [37, 2, 9],
  ['', 1, 32],
  [-5, 2, 16],
  [1, 2, 1],
  ['73.125', 1, 39],
  ['6901234', 1, 250],
] as const)('paper of %p mm at factor %p prints %p characters a line', (paper, factor, characters) => {
  expect(lineWidthOf(paper, factor)).toBe(characters);
});
