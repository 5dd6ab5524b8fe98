import { sampleDevice } from '../sampleDevice';
import { store } from '../store';
import { delXsd } from './deletions';
import { type DocumentFilter, getCgdList, getCgthdList, getXsdList, getXsthdList } from './documentLists';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

/** Worker 7 leads 8; 9 works elsewhere. Notes name the documents. */
const document = (note: string, fields: object) => ({
  note,
  type: 3,
  createdBy: 9,
  companyWorkerId: 9,
  createdTime: '2026-01-05 10:00:00',
  merchantId: 1,
  ...fields,
});

beforeEach(() =>
  sampleDevice({
    company_worker: [
      { id: 7, lft: 2, rgt: 5, allData: 0 },
      { id: 8, lft: 3, rgt: 4 },
      { id: 9, lft: 6, rgt: 7 },
    ],
    customer_worker: [{ customerId: 1, workerId: 8 }],
    supplier: [
      { id: 1, workerId: 9 },
      { id: 2, workerId: 8 },
    ],
    business: [
      document('own', { createdBy: 7, createdTime: '2026-01-06 10:00:00', code: 'X1' }),
      document("a worker's", { companyWorkerId: 8, financialStatus: 2 }),
      document("another's", {}),
      document('ordered by a customer', { createdBy: 7, createType: 2, status: 0 }),
      document('bought', { type: 1, createdBy: 7 }),
      document("from a worker's supplier", { type: 1, merchantId: 2, createdTime: '2026-01-04 10:00:00' }),
      document('sent back', { type: 2, subType: 2, companyWorkerId: 8 }),
      document('sent back by hand', { type: 2, subType: 1, companyWorkerId: 8 }),
      document('brought back', { type: 4, companyWorkerId: 8, reservedStr6: '2026-02-01 09:00:00' }),
      document('brought back to a stranger', { type: 4, companyWorkerId: 8, merchantId: 2 }),
    ].map((row, index) => ({ id: index + 1, ...row })),
    business_item: [{ businessId: 2, goodsName: '冰红茶' }],
  }),
);

const notes = async (list: typeof getXsdList, filter: DocumentFilter = {}) =>
  (await list(filter)).item?.list.map(({ note }) => note);

test.each([
  [getXsdList, {}, ['own', "a worker's"]],
  [getXsdList, { criteria: ' 红茶 ' }, ["a worker's"]],
  [getXsdList, { criteria: 'x1' }, ['own']],
  [getXsdList, { financialStatus: [1] }, ['own']],
  [getXsdList, { workerIds: [8], customerId: '' }, ["a worker's"]],
  [getXsdList, { startDate: '2026-01-06', endDate: '2026-01-06' }, ['own']],
  [getXsdList, { currentPage: 2, pageSize: 1 }, ["a worker's"]],
  [getCgdList, {}, ['bought', "from a worker's supplier"]],
  [getCgthdList, {}, ['sent back']],
  [getCgthdList, { workerIds: [9] }, ['sent back']],
  [getXsthdList, {}, ['brought back']],
  [getXsthdList, { startDate: '2026-01-31' }, ['brought back']],
])('%p with %j', async (list, filter, expected) => {
  expect(await notes(list, filter)).toEqual(expected);
});

test('who sees all data sees every order, who left the company none, and without workers everybody his own', async () => {
  await store.exec('update company_worker set allData = 1 where id = 7');
  expect(await notes(getXsdList)).toEqual(['own', "another's", "a worker's"]);
  await store.exec('delete from company_worker where id = 7');
  expect(await getXsdList({})).toEqual({ code: 1, msg: '对不起，非本公司员工无权查看相关数据！' });
  expect(await delXsd(1)).toEqual({ code: 1, msg: '对不起，非本公司员工无权操作相关数据！' });
  await store.exec('delete from company_worker');
  expect(await notes(getXsdList)).toEqual(['own']);
});

test('an order says how its upload stands; deleted, it is gone with its lines and leaves a line in the log', async () => {
  await store.exec(`insert into business (id, companyId, type, createdBy) values (2e12, 1, 3, 7);
    insert into upload_log (type, businessId, companyId, result, msg) values (1, 2e12, 1, 0, '库存不足')`);
  const own = (await getXsdList({})).item?.list.find(({ id }) => id === 2e12);
  expect(own).toMatchObject({ uploadStatus: 2, uploadMsg: '库存不足', outboundId: null });
  expect(await delXsd(2)).toEqual({ code: 0 });
  expect(await store.all('select count(*) as count from business_item')).toEqual([{ count: 0 }]);
  expect(await store.all('select type, msg from upload_log where businessId = 2')).toEqual([
    { type: 3, msg: '销售业务单删除成功！' },
  ]);
  expect(await delXsd(2)).toEqual({ code: 1, msg: '对不起，该账号无权操作相关数据！' });
});
