import { sampleDevice } from '../sampleDevice';
import { store } from '../store';
import { importPage, type SyncPayload } from './importPage';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const bring = (payload: SyncPayload) => store.transaction((sql) => importPage(sql, payload));
const goods = (id: number, name: string) => ({ id, companyId: 1, name });
const names = async () =>
  (await store.all<{ name: string }>('select name from company_goods order by id')).map(({ name }) => name);

beforeEach(() => sampleDevice());

test('a page replaces rows by their key, in whatever case the service writes names, and deletes what it names', async () => {
  await bring({ noPageData: { company_goods: [goods(1, '茶'), goods(2, '酒')] } });
  await bring({
    pageData: { COMPANY_GOODS: { pageList: [{ ID: 2, NAME: '水' }] }, customer: null },
    noPageData: {
      goods_total: [
        { parentId: 1, childId: 2, companyId: 1 },
        { parentId: 1, childId: 3, companyId: 1 },
      ],
    },
    deleteRecordList: [{ sourceTableName: 'company_goods', deleteId: '1' }],
  });
  expect(await names()).toEqual(['水']);
  await bring({
    deleteRecordList: [
      {
        sourceTableName: 'goods_total',
        compositeKeysFields: 'parentId,childId,companyId',
        compositeKeysValues: '1,2,1',
      },
    ],
  });
  expect(await store.all('select childId from goods_total')).toEqual([{ childId: 3 }]);
});

test.each([
  [
    'a column that the table lacks',
    { noPageData: { company_goods: [goods(3, '米'), { id: 4, colour: 'red' }] } },
  ],
  ['an unknown table', { noPageData: { company_goods: [goods(3, '米')], stock: [{ id: 1 }] } }],
  ['a deletion that names no row', { deleteRecordList: [{ sourceTableName: 'company_goods' }] }],
] satisfies [string, SyncPayload][])('%s refuses the whole page', async (_, payload) => {
  await bring({ noPageData: { company_goods: [goods(1, '茶')] } });
  await expect(bring(payload)).rejects.toThrow();
  expect(await names()).toEqual(['茶']);
});
