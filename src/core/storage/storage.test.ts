import AsyncStorage from '@react-native-async-storage/async-storage';
import { addStorage, lineWidthOf, loginoutRemoveStorage, signInCleanup, storage } from '.';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

test("another user loses the first one's offline work, the same user and a first user nothing", () => {
  const wang = { loginPhone: '13800000001' };
  expect(signInCleanup(undefined, wang)).toEqual([]);
  expect(signInCleanup(wang, { ...wang })).toEqual([]);
  const removed = signInCleanup(wang, { loginPhone: '13800000002' });
  expect(removed).toHaveLength(11);
  expect(removed).toContain('lxkdxsdSaveStorageName');
  expect(removed).not.toContain('xsbusinessStorage');
});

test('a sign-out removes the new documents but keeps the changes to an existing order', async () => {
  for (const key of ['xsbusinessStorage', 'xsbj_p_storageName', 'bsv_app_login']) await storage.set(key, '1');
  loginoutRemoveStorage();
  expect([...(await AsyncStorage.getAllKeys())].sort()).toEqual(['bsv_app_login', 'xsbj_p_storageName']);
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
] as const)('paper of %p mm at factor %p prints %p characters a line', (paper, factor, characters) => {
  expect(lineWidthOf(paper, factor)).toBe(characters);
});
