import AsyncStorage from '@react-native-async-storage/async-storage';
import { leaveOfflineData } from './access/emptying';
import { isLeftBy, markLeft, unmarkLeft } from './leftData';
import { sampleDevice } from './sampleDevice';
import { store } from './store';
import { unsentWork } from './unsentWork';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
const mockFile: { held: boolean } = { held: false };
/** One file that outlives its connections, and that another page of the browser may hold. */
jest.mock('@/core/ports/database', () => {
  const ports = jest.requireActual('@/core/ports/database');
  let driver: unknown;
  return {
    ...ports,
    openDriver: async () => {
      if (mockFile.held) throw new Error('held');
      driver ??= { ...(await ports.openDriver('')), close: async () => undefined };
      return driver;
    },
    removeFile: async () => {
      throw new Error('held');
    },
  };
});

const wang = '13800000001';
const order = { id: 1e12 + 1, type: 1 };

beforeEach(async () => {
  mockFile.held = false;
  await AsyncStorage.clear();
  await sampleDevice({ business: [order] });
});

test('what a user leaves is gone for the next one', async () => {
  expect(await unsentWork()).toBe(1);
  await leaveOfflineData(wang);
  expect(await unsentWork()).toBe(0);
});

test('data that another page holds are emptied before anybody reads them', async () => {
  await store.close();
  mockFile.held = true;
  expect(await unsentWork()).toBeUndefined();
  await leaveOfflineData(wang);
  mockFile.held = false;
  expect(await unsentWork()).toBe(0);
});

test('whoever comes back to data that nobody could read since finds them', async () => {
  await store.close();
  await markLeft(wang);
  await markLeft('13800000002');
  expect(await isLeftBy('13800000002')).toBe(false);
  expect(await isLeftBy(wang)).toBe(true);
  await unmarkLeft();
  expect(await unsentWork()).toBe(1);
});
