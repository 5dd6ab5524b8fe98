import { getmaxUnit } from '../../../src/core/units';
import type { FreeLine, StockTakingTask, TaskLine } from '../../../src/documents/rules';
import type { PickingGoods } from '../../../src/inventory';
import { customerAccount, findDocument, stockOf, sum } from '../../books';
import type { Context } from '../../handlers';
import { installationOf } from '../../installation';
import { areas } from '..';

const { company } = installationOf('warehouse');
const user = company.users.find(({ workerId }) => workerId === 3);

function ask<Item>(path: string, body: object): { code: number; item: Item } {
  const reply = areas[path]?.answer(body, { company, user, signIn: () => undefined } as Context);
  return JSON.parse(JSON.stringify(reply));
}

const stock = (goodsId: number) =>
  sum(
    stockOf(company, new Set([goodsId])).flatMap(({ warehouseId, baseNumber }) =>
      warehouseId === 1 ? [baseNumber] : [],
    ),
  );

test('goods of a task that nobody counted keep their stock, which may be kept from those who count', () => {
  const open = (takeId?: number) => {
    const tasks = ask<{ list: StockTakingTask[] }>('/inventory/my/task/list', { pageSize: 30 }).item.list;
    const task = tasks.find(({ inventoryType, id }) => inventoryType === 1 && (takeId ? id > takeId : true));
    const id = task?.id ?? 0;
    const { items } = ask<{ items: TaskLine[] }>('/inventory/my/task/doing/detail', {
      id,
      pageSize: 99,
    }).item;
    return { taskId: id, items };
  };
  const { taskId, items } = open();
  // Of one goods, with two dates, only the first is counted.
  const counted = items.find((line, index) => items[index + 1]?.goodsId === line.goodsId);
  // Of another one only the date was wrong.
  const dated = items.find((line) => line.goodsId !== counted?.goodsId && Number(line.stock) > 0);
  const stocks = () => [counted, dated].map((line) => stock(Number(line?.goodsId)));
  const [before = 0, unchanged] = stocks();
  const found = [
    { ...counted, inventory: Number(counted?.stock) - 2 },
    { ...dated, inventory: dated?.stock, produceDate: '2026-01-31' },
  ];
  const save = { taskId, status: 3, items: found };
  expect(ask('/inventory/my/task/save', save).code).toBe(11);
  expect(ask('/inventory/my/task/save', { ...save, confirmSubmit: 1 }).code).toBe(0);
  expect(stocks()).toEqual([before - 2, unchanged]);

  const units = [{ inventoryUnitId: 1, worker: 3 }];
  const take = { inventoryType: 1, charger: 3, warehouseId: 1, stockFlag: 0, items: units };
  expect(ask('/inventory/take/stock/save', take).code).toBe(0);
  expect(open(taskId).items.map((line) => line.stock)).not.toContainEqual(expect.any(Number));
});

test('a stock take that follows a deleted one has only tasks of its own', () => {
  const items = [{ inventoryUnitId: 3, inventoryUnitName: '', worker: 3 }];
  const tasks = () => ask<{ list: StockTakingTask[] }>('/inventory/my/task/list', { pageSize: 99 }).item.list;
  const before = tasks().length;
  for (let round = 0; round < 2; round++) {
    ask('/inventory/take/stock/save', { inventoryType: 1, warehouseId: 1, charger: 3, items });
    expect(tasks()).toHaveLength(before + 1);
    const [take] = ask<{ list: { id: number }[] }>('/inventory/take/stock/list', { pageSize: 1 }).item.list;
    expect(ask('/inventory/take/stock/del', [take?.id]).code).toBe(0);
  }
});

test('what the last pass of a free count found is the stock, and other goods keep theirs', () => {
  const { list } = ask<{ list: { id: number; inventoryType: number }[] }>('/inventory/my/task/list', {
    pageSize: 30,
  }).item;
  const taskId = list.find(({ inventoryType }) => inventoryType === 2)?.id;
  const untouched = stock(17);
  for (const inventory of [5, 6, 7]) {
    const items = [{ goodsId: 9, produceDate: '2026-01-01', batch: 'N1', inventory }];
    expect(ask('/inventory/my/task/save2', { taskId, status: 3, items }).code).toBe(0);
  }
  expect([stock(9), stock(17)]).toEqual([7, untouched]);
  const { items, status } = ask<{ items: FreeLine[]; status: number }>('/inventory/my/task/doing/detail2', {
    id: taskId,
    pageSize: 30,
  }).item;
  expect([status, items]).toMatchObject([3, [{ inven1: 5, inven2: 6, inven3: 7 }]]);
});

test('a customer pays and the stock gives what was picked', () => {
  const [document] = ask<{ id: number; merchantId: number }[]>('/inventory/outbound/sale/ex/list', {
    pageSize: 1,
  }).item;
  const { id = 0, merchantId = 0 } = document ?? {};
  const before = Number(findDocument(company, id)?.totalAmount);
  const debt = customerAccount(company, merchantId);
  const goods = ask<PickingGoods[]>('/inventory/outbound/sale/ex/goods/list', { businessId: id }).item;
  const [first, ...others] = goods as [PickingGoods, ...PickingGoods[]];
  const held = stock(first.goodsId);
  const path = '/inventory/outbound/sale/ex/goods/check/out';
  const one = { ...first, items: first.items?.map((item) => ({ ...item, basicNumber: 1, number: 1 })) };
  expect(ask(`${path}/save`, one).code).toBe(1);
  // Ordered by the piece, picked by the box.
  const [boxed] = others as [PickingGoods];
  const { unitName, value = 1 } = getmaxUnit(boxed.gus);
  const inBoxes = {
    basicUnit: unitName,
    number: Number(boxed.basicNumber) / value,
    reservedNumber5: Number(boxed.price) * value,
  };
  for (const other of others) {
    const items = other.items?.map((item) => ({ ...item, ...(other === boxed && inBoxes) }));
    expect(ask(path, { ...other, items }).code).toBe(0);
  }
  expect(ask(`${path}/save`, one).code).toBe(0);
  expect(ask(`${path}/save`, one).code).toBe(1);
  expect(stock(first.goodsId)).toBe(held - 1);
  const missing = (Number(first.basicNumber) - 1) * Number(first.price);
  expect(findDocument(company, id)).toMatchObject({ status: 4, totalAmount: before - missing });
  expect(findDocument(company, id)?.lines).toContainEqual(expect.objectContaining(inBoxes));
  expect(customerAccount(company, merchantId)).not.toEqual(debt);
});

test('what was picked does not count for the goods that a changed order has in its place', () => {
  const lines = [3, 4].map((goodsId) => ({ goodsId, basicNumber: 5, price: 1 }));
  const order = { merchantId: 1, warehouseId: 1, status: 2 };
  ask('/app/sale/save', { ...order, itemVoList: lines });
  const [document] = ask<{ id: number; orderId: number }[]>('/inventory/outbound/sale/ex/list', {
    pageSize: 1,
  }).item;
  const goods = () =>
    ask<PickingGoods[]>('/inventory/outbound/sale/ex/goods/list', { businessId: document?.id }).item;
  ask('/inventory/outbound/sale/ex/goods/check/out', goods()[0] ?? {});
  expect(goods()).toMatchObject([{ done: true }, { done: false }]);
  ask('/business/sale/save', { ...order, id: document?.orderId, saleBusinessItemVoList: lines.slice(1) });
  expect(goods()).toMatchObject([{ goodsId: 4, done: false }]);
});
