import { lxkd_loginStorgeName } from '@/core/constants';
import { forgetUser, storage } from '@/core/storage';
import { synchronisation, synchronise } from './synchronise';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

test('a synchronisation that ends in the time of the next user tells him nothing', async () => {
  await storage.set(lxkd_loginStorgeName, '{"companyId":1,"workerId":7}');
  global.fetch = async () => new Response('{"code":0,"item":{"maxTotal":40000}}');
  const synchronised = synchronise([{ type: 3, title: '产品数据' }]);
  await synchronisation.until(({ running }) => running[3]?.rows === 10_000);
  await forgetUser('13800000009');
  await synchronised;
  expect(synchronisation.get()).toEqual({ running: {}, failed: {} });
});
