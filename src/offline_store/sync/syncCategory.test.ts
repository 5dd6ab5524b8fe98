import { lxkd_loginStorgeName } from '@/core/constants';
import { storage } from '@/core/storage';
import { sampleDevice } from '../sampleDevice';
import { store } from '../store';
import { syncCategory } from './syncCategory';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

test('after a broken run the next one asks for the same time again, and gets what was missing', async () => {
  await sampleDevice({ synch_log: [{ id: 4, type: 3, updatedTime: '2026-01-02 08:00:00' }] });
  const asked: object[] = [];
  let broken = true;
  global.fetch = jest.fn(async (_, init) => {
    const question = JSON.parse(String(init?.body));
    asked.push([question.currentPage, question.lastSynchronizationTime]);
    if (broken && question.currentPage === 2) throw new TypeError('Network request failed');
    const row = { id: question.currentPage, companyId: 1 };
    return new Response(
      JSON.stringify({ code: 0, item: { noPageData: { company_goods: [row] }, maxTotal: 20_000 } }),
    );
  });
  expect(await syncCategory(3)).toMatchObject({ code: 1 });
  broken = false;
  expect(await syncCategory(3)).toMatchObject({ code: 0 });
  await syncCategory(3);
  const [[, third] = []] = (asked as [number, string][]).slice(-1);
  expect(asked.slice(0, 4)).toEqual([1, 2, 1, 2].map((page) => [page, '2026-01-02 07:50:00']));
  expect(third).not.toBe('2026-01-02 07:50:00');
  expect(await store.all('select count(*) as count from company_goods')).toEqual([{ count: 2 }]);

  // The worker changes the company: what was asked for last is no use to him.
  await storage.set(lxkd_loginStorgeName, JSON.stringify({ companyId: 2, workerId: 70 }));
  await syncCategory(3);
  expect((asked as [number, string][]).slice(-2)).toEqual([
    [1, undefined],
    [2, undefined],
  ]);
});

test('a service that has nothing new sends null', async () => {
  await sampleDevice();
  global.fetch = jest.fn(async () => new Response('{"code":0,"msg":"成功","item":null}'));
  expect(await syncCategory(6)).toEqual({ code: 0 });
  expect(await store.all('select type from synch_log')).toEqual([{ type: 6 }]);
});
