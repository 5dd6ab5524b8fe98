import { sampleDevice } from '../sampleDevice';
import { store } from '../store';
import { deleteSqliteTable, revewTable } from './emptying';
import {
  deleteDataFromTableObj,
  dropTable,
  getMsgInfoFromTable,
  insertBatchDataToTable,
  insertDataToTable,
  runCustomSQL,
  selectDataFromTable,
  selectDataFromTableByObj,
  updateBatchDataToTable,
  updateDataToTable,
} from './operations';
import { getTableNameInSql, toLowerAndHump } from './tableNames';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const names = async () =>
  (await selectDataFromTableByObj<{ name: string }>('warehouse', {}, { id: 'asc' })).item?.map(
    ({ name }) => name,
  );

beforeEach(async () => {
  await sampleDevice({
    warehouse: [
      { id: 1, name: '主仓' },
      { id: 2, name: '北仓' },
    ],
  });
});

test('rows are written, replaced, changed, found and deleted', async () => {
  expect(await insertDataToTable('warehouse', { id: 2, name: '南仓' })).toEqual({
    code: 0,
    id: 2,
    item: { id: 2, name: '南仓' },
  });
  await updateDataToTable('warehouse', { name: "主'仓" }, { id: 1 });
  await updateBatchDataToTable('warehouse', [{ id: 2, phone: '1' }], ['id']);
  expect(await names()).toEqual(["主'仓", '南仓']);
  expect((await selectDataFromTableByObj('warehouse', '2')).item).toMatchObject([
    { phone: '1', companyId: null },
  ]);
  expect(await getMsgInfoFromTable('warehouse', 'name', '没有')).toEqual({ code: 0 });
  await deleteDataFromTableObj('warehouse', { id: 1, name: "主'仓" });
  expect(await names()).toEqual(['南仓']);
  expect(await runCustomSQL('delete from warehouse where id = ?', [2])).toEqual({ code: 0, item: [] });
});

test('a whole number in a column of texts stays whole', async () => {
  await insertDataToTable('warehouse', { id: 3, name: 7 });
  expect(await names()).toContain('7');
});

test('a batch with one bad row stores none of them', async () => {
  const rows = [{ name: '一' }, { name: '二' }, { colour: '红' }];
  expect(await insertBatchDataToTable('warehouse', rows)).toEqual({
    code: 1,
    msg: expect.stringContaining('colour'),
  });
  expect(await names()).toHaveLength(2);
  expect(await insertBatchDataToTable('warehouse', [])).toEqual({ code: 0 });
});

test('what names no row, or a table that is not ours, changes nothing', async () => {
  expect(await deleteDataFromTableObj('warehouse', {})).toEqual({
    code: 1,
    msg: '调用查询语句第二个参数不能为空！',
  });
  expect(await updateDataToTable('warehouse', { name: '' }, {})).toEqual({
    code: 1,
    msg: '参数错误，无法执行sql',
  });
  expect(await runCustomSQL('select * from warehouse w join STOCK s on s.id = w.id')).toEqual({
    code: 1,
    msg: 'sql语句中包含的表：stock不存在，无法执行！',
  });
  expect(await runCustomSQL('DROP TABLE IF EXISTS warehouse')).toMatchObject({
    msg: expect.stringContaining('：if不'),
  });
  expect(await names()).toHaveLength(2);
});

test('a dropped table is there again for the next statement, and all of them after a rebuild', async () => {
  await dropTable('warehouse');
  expect(await selectDataFromTable('warehouse')).toEqual({ code: 0, item: [] });
  await insertDataToTable('business', { note: '一' });
  await revewTable();
  expect(await selectDataFromTable('business')).toEqual({ code: 0, item: [] });
  // The service's ids stay below those of the device after a rebuild too.
  expect((await insertDataToTable('business', { note: '二' })).id).toBeGreaterThan(1e12);
});

test('data that can not be deleted one by one go with their file', async () => {
  await insertDataToTable('business', { note: '一' });
  await store.exec(
    "create trigger full before delete on business begin select raise(abort, 'disk full'); end",
  );
  await deleteSqliteTable();
  expect(await selectDataFromTable('business')).toEqual({ code: 0, item: [] });
  expect(await selectDataFromTable('warehouse')).toEqual({ code: 0, item: [] });
});

test('the tables of a statement', () => {
  expect(getTableNameInSql('select * FROM  a join (select 1 from B where 1) c\njoin a update')).toEqual([
    'a',
    'b',
  ]);
  expect(getTableNameInSql(undefined)).toEqual([]);
  expect([toLowerAndHump('COMPANY_GOODS'), toLowerAndHump('')]).toEqual(['companyGoods', undefined]);
});
