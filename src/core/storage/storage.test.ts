import AsyncStorage from '@react-native-async-storage/async-storage';
import { addStorage, lineWidthOf, loginoutRemoveStorage, signInCleanup, storage } from '.';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

test("another user finds nothing of the first one's work, the same user and a first user lose nothing", () => {
  const wang = { loginPhone: '13800000001' };
  expect(signInCleanup(undefined, wang)).toEqual([]);
  expect(signInCleanup(wang, { ...wang })).toEqual([]);
  const removed = signInCleanup(wang, { loginPhone: '13800000002' });
  expect(removed).toEqual(expect.arrayContaining(['lxkdxsdSaveStorageName', 'xsbusinessStorage']));
  expect(removed).not.toContain('bsv_app_login');
});

test('a sign-out keeps what its user has not saved yet', async () => {
  const kept = ['bsv_app_login', 'xsbj_p_storageName', 'xsbusinessStorage'];
  for (const key of [...kept, 'lxkdOfflineLoginStorageName']) await storage.set(key, '1');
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
