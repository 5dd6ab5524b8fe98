import { sampleDevice } from '../sampleDevice';
import { store } from '../store';
import { syncCategory } from '../sync/syncCategory';
import { unsentWork } from '../unsentWork';
import { pdUpload } from '../uploads/uploadCounts';
import { getPdrwList } from './countTasks';
import { getQdDetail, saveQd } from './freeCount';
import { getPdDetail, savePd } from './stockCount';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('expo-network', () => ({ getNetworkStateAsync: async () => ({ isConnected: true }) }));

const sent: { items: object[] }[] = [];
const task = { worker: '7', status: 2, times: 2, warehouseId: 1 };

beforeEach(async () => {
  sent.length = 0;
  global.fetch = jest.fn(async (_, init) => {
    sent.push(JSON.parse(String(init?.body)));
    return new Response('{"code":0}');
  });
  await sampleDevice({
    company_worker: [{ id: 7, name: '李晓峰' }],
    company_goods: [
      { id: 1, name: '水', unit: '瓶', type: 1, productionTimeEnable: 1 },
      { id: 2, name: '茶', unit: '罐' },
      { id: 3, name: '礼盒' },
    ],
    goods_total: [{ parentId: 3, childId: 1 }],
    inventory: [
      { id: 1, code: 'PD1', status: 1, warehouseId: 1, inventoryType: 1, charger: 9, createdTime: '2' },
      { id: 2, code: 'QD1', status: 1, warehouseId: 1, inventoryType: 2, createdTime: '1' },
      { id: 3, status: 5, warehouseId: 1 },
    ],
    inventory_task: [
      { ...task, id: 11, inventoryId: 1 },
      { ...task, id: 12, inventoryId: 1, worker: '8' },
      { ...task, id: 21, inventoryId: 2 },
      { ...task, id: 31, inventoryId: 3 },
    ],
    inventory_task_goods: [
      { inventoryId: 1, taskId: 11, goodsId: 2, times: 2 },
      { inventoryId: 1, taskId: 11, goodsId: 1, times: 2 },
      { inventoryId: 1, taskId: 11, goodsId: 3, times: 2 },
      { inventoryId: 1, taskId: 12, goodsId: 2, times: 1 },
    ],
    inventory_item: [
      {
        id: 101,
        inventoryId: 1,
        warehouseId: 1,
        goodsId: 1,
        produceDate: '2026-01-01',
        baseNumber: 40,
        inven1: 39,
      },
      { id: 102, inventoryId: 1, warehouseId: 1, goodsId: 1, produceDate: '2026-02-01', baseNumber: 5 },
    ],
  });
});

const counts = async () =>
  (await getPdDetail({ id: 11 })).item?.items.map(({ goodsName, produceDate, inventory }) => [
    goodsName,
    produceDate,
    inventory,
  ]);

test('a worker sees his tasks until their plan is audited', async () => {
  expect((await getPdrwList({})).item?.list).toMatchObject([
    { id: 11, code: 'PD1', workerName: '李晓峰', uploadStatus: 0 },
    { id: 21, inventoryType: 2 },
  ]);
  expect((await getPdrwList({ inventoryType: 2 })).item?.total).toBe(1);
});

test('counts go to the rows of their goods and dates, the others wait for theirs', async () => {
  const first = { goodsId: 1, produceDate: '2026-01-01', inventory: 38, stockItemId: 101 };
  expect(await savePd({ taskId: 11, status: 2, items: [first] })).toMatchObject({ code: 0 });
  expect(await counts()).toEqual([
    ['水', '2026-01-01', 38],
    ['水', '2026-02-01', null],
    ['茶', null, null],
  ]);
  // A corrected date takes its count along, each time: nothing is left under the one that the books have.
  for (const produceDate of ['2026-01-12', '2026-01-11']) {
    const { items = [] } = (await getPdDetail({ id: 11 })).item ?? {};
    const counted = items.find(({ inventory }) => inventory);
    await savePd({ taskId: 11, status: 2, items: [{ ...first, ...counted, produceDate, inventory: '37' }] });
  }
  expect(await counts()).toEqual([
    ['水', '2026-01-01', 0],
    ['水', '2026-02-01', null],
    ['水', '2026-01-11', 37],
    ['茶', null, null],
  ]);
});

test('a count that belongs to another date of the books leaves its own row to count', async () => {
  const first = { goodsId: 1, produceDate: '2026-01-01', inventory: 17, stockItemId: 101 };
  await savePd({ taskId: 11, status: 2, items: [first] });
  await savePd({ taskId: 11, status: 2, items: [{ ...first, produceDate: '2026-02-01' }] });
  expect(await counts()).toEqual([
    ['水', '2026-01-01', null],
    ['水', '2026-02-01', 17],
    ['茶', null, null],
  ]);
  // The service would keep a count that it has.
  await store.exec('update inventory_item set inven2 = 17, reserved3 = null where id = 101');
  await savePd({ taskId: 11, status: 2, items: [{ ...first, produceDate: '2026-02-01' }] });
  expect(await counts()).toContainEqual(['水', '2026-01-01', null]);
  await pdUpload(11);
  expect(sent).toMatchObject([{ items: [{ stockItemId: 101, inventory: 0 }, { inventory: 17 }] }]);
});

test('a task ends when everything is counted, and is sent with its own counts only', async () => {
  const items = [{ goodsId: 1, produceDate: '2026-01-01', inventory: 38, stockItemId: 101 }];
  expect(await savePd({ taskId: 11, status: 3, items })).toMatchObject({
    msg: '还有数据没有填写盘点结果，不能提交!',
  });
  const later = { goodsId: 1, produceDate: '2026-02-01', inventory: 0, stockItemId: 102 };
  await savePd({ taskId: 11, status: 2, items: [later] });
  expect(await savePd({ taskId: 11, status: 3 })).toMatchObject({ msg: '茶至少要盘一个生产日期！' });
  await savePd({ taskId: 11, status: 2, items: [{ goodsId: 2, inventory: 0, unit: '罐' }] });
  expect(await savePd({ taskId: 11, status: 3 })).toMatchObject({ code: 0 });
  expect(await savePd({ taskId: 11, status: 2 })).toMatchObject({ msg: '盘点已经完成提交，不能修改！' });
  await saveQd({ taskId: 21, status: 2, items: [{ goodsId: 2, inventory: 6 }] });

  expect(await unsentWork()).toBe(4);
  expect(await syncCategory(7)).toMatchObject({ code: 1, msg: expect.stringContaining('请先上传') });
  expect(await pdUpload(11)).toEqual({ code: 0, msg: '上传成功！' });
  expect(sent).toEqual([
    {
      taskId: 11,
      status: 2,
      items: [
        expect.objectContaining({
          stockItemId: 101,
          inventory: 38,
          stock: 40,
          keyFlag: '1_2026-01-01_noBatch',
        }),
        expect.objectContaining({ stockItemId: 102, inventory: 0, stock: 5 }),
        expect.objectContaining({
          stockItemId: null,
          inventory: 0,
          unit: '罐',
          keyFlag: '2_noProduceDate_noBatch',
        }),
      ],
    },
  ]);
  expect((await getQdDetail({ id: 21 })).item?.items).toMatchObject([{ goodsId: 2, inven2: 6 }]);
  expect(await pdUpload()).toEqual({ code: 0, msg: '上传成功！' });
  expect(sent[1]).toMatchObject({
    inventoryId: 2,
    items: [{ goodsName: '茶', inventory: 6, baseUnit: '罐' }],
  });
  expect(await unsentWork()).toBe(0);
});

test('goods without dates are counted once, whatever the books list, and a free count asks for no goods', async () => {
  await store.exec(`insert into inventory_item (id, companyId, inventoryId, warehouseId, goodsId, batch)
      values (103, 1, 1, 1, 2, 'A'), (104, 1, 1, 1, 2, 'B');
    insert into inventory_task_goods (companyId, inventoryId, taskId, goodsId, times) values (1, 2, 21, 1, 2)`);
  const water = [101, 102].map((stockItemId, month) => {
    const produceDate = `2026-0${month + 1}-01`;
    return { goodsId: 1, produceDate, stockItemId, inventory: 1 };
  });
  const tea = { goodsId: 2, batch: 'B', stockItemId: 104, inventory: 3 };
  expect(await savePd({ taskId: 11, status: 3, items: [...water, tea] })).toEqual({ code: 0 });
  await saveQd({ taskId: 21, status: 2, items: [{ goodsId: 2, inventory: 6 }] });
  expect(await pdUpload(21)).toMatchObject({ code: 0 });
});

test('a task does not end without the goods that this device has yet to fetch', async () => {
  await store.exec(
    'insert into inventory_task_goods (inventoryId, taskId, goodsId, times) values (1, 12, 77, 2)',
  );
  const end = async () => (await savePd({ taskId: 12, status: 3 })).msg;
  expect(await end()).toContain('1种产品本机没有');
  await store.exec("insert into company_goods (id, companyId, name) values (77, 1, '汽水')");
  expect(await end()).toBe('汽水至少要盘一个生产日期！');
});

test('a first and a second count of the same goods are sent each with its own task', async () => {
  await store.exec(`insert into inventory_task (id, companyId, inventoryId, worker, status, times, warehouseId)
      values (13, 1, 1, '7', 2, 1, 1), (23, 1, 2, '7', 2, 1, 1);
    insert into inventory_task_goods (companyId, inventoryId, taskId, goodsId, times) values (1, 1, 13, 1, 1)`);
  const water = { goodsId: 1, produceDate: '2026-01-01', stockItemId: 101 };
  await savePd({ taskId: 13, status: 2, items: [{ ...water, inventory: 38 }] });
  await savePd({ taskId: 11, status: 2, items: [{ ...water, inventory: 37 }] });
  await saveQd({ taskId: 23, status: 2, items: [{ goodsId: 2, inventory: 6 }] });
  await saveQd({ taskId: 21, status: 2, items: [{ goodsId: 2, inventory: 7 }] });
  const found = async (...tasks: number[]) => {
    sent.length = 0;
    for (const id of tasks) expect(await pdUpload(id)).toMatchObject({ code: 0 });
    return sent.map(({ items }) => items);
  };
  expect(await found(13, 23)).toMatchObject([[{ inventory: 38 }], [{ inventory: 6 }]]);
  expect(await unsentWork()).toBe(2);
  expect(await counts()).toEqual([
    ['水', '2026-01-01', 37],
    ['水', '2026-02-01', null],
    ['茶', null, null],
  ]);
  expect(await found(11, 21)).toMatchObject([[{ stockItemId: 101, inventory: 37 }], [{ inventory: 7 }]]);
  expect(await unsentWork()).toBe(0);
  expect(await store.all('select id from inventory_item where inventoryId = 2')).toEqual([]);
});

test('whoever uploads where the network ends goes on counting there, and is asked before the next upload', async () => {
  const [first, second] = [5, 6].map((inventory) => [{ goodsId: 2, inventory }]);
  await saveQd({ taskId: 21, status: 2, items: first });
  jest.mocked(global.fetch).mockRejectedValueOnce(new TypeError('Network request failed'));
  expect(await pdUpload(21)).toMatchObject({ code: 1 });
  expect(await saveQd({ taskId: 21, status: 2, items: second })).toEqual({ code: 0 });
  expect(await pdUpload(21)).toMatchObject({ code: 11 });
  expect(await pdUpload(21, true)).toMatchObject({ code: 0 });
  expect(sent).toMatchObject([{ items: [{ inventory: 6 }] }]);
});

test('a task that nobody has counted is sent only at the wish of the user', async () => {
  await savePd({ taskId: 12, status: 2, items: [] });
  await savePd({ taskId: 11, status: 2, items: [{ goodsId: 1, produceDate: '2026-01-01', inventory: 38 }] });
  expect(await pdUpload(12)).toMatchObject({ code: 11 });
  expect(await pdUpload()).toEqual({ code: 0, msg: '上传成功！' });
  expect(sent).toMatchObject([{ taskId: 11 }]);
  expect(await pdUpload(12, true)).toMatchObject({ code: 0 });
  expect(sent[1]).toMatchObject({ taskId: 12, items: [] });
});

test('a free count is the whole list of a pass', async () => {
  const [water, tea, box] = [1, 2, 3].map((goodsId) => ({ goodsId, inventory: goodsId * 10 }));
  if (!water || !tea || !box) throw new Error();
  const save = (status: number, ...items: (typeof water)[]) => saveQd({ taskId: 21, status, items });
  expect(await save(3, water)).toMatchObject({ msg: '未填写任何清点结果，不能提交!' });
  expect(await save(2, box)).toMatchObject({ msg: '要保存的产品不能为空并且会自动过滤掉总产品!' });
  const unknown = { goodsId: 77, goodsName: '汽水', inventory: 1 };
  expect(await save(2, water, unknown)).toMatchObject({ msg: expect.stringContaining('汽水') });
  await save(2, water, tea);
  await save(2, { ...tea, inventory: 21 }, box);
  expect((await getQdDetail({ id: 21 })).item?.items).toMatchObject([{ goodsId: 2, inven2: 21, times: 2 }]);
  expect(await store.all('select id from inventory_item where inventoryId = 2')).toHaveLength(1);
  expect(await save(3, tea)).toMatchObject({ code: 0 });
  expect((await getQdDetail({ id: 21 })).item).toMatchObject({ status: 3 });
  expect(await getQdDetail({ id: 11 })).toMatchObject({ msg: '该任务不是清点类型！' });
  await store.exec('update inventory_task set status = 2, times = 4 where id = 21');
  expect(await save(2, tea)).toMatchObject({ msg: '清点次数有误！，不能清点！' });
});

test('a task in a pass that can not be counted here tells the service of no counts', async () => {
  await store.transaction(async (sql) => {
    await sql.run('update inventory_task set times = 4 where id = 11');
    await sql.run('update inventory_task_goods set times = 4 where taskId = 11');
  });
  expect(await counts()).toContainEqual(['水', '2026-01-01', 0]);
  expect(await pdUpload(11, true)).toMatchObject({ code: 0 });
  expect(sent).toMatchObject([{ taskId: 11, items: [] }]);
});
