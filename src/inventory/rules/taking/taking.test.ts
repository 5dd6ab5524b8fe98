import { fromJson } from '@/core/json';
import type { Problem } from '@/core/problem';
import {
  awaitsUnitsOf,
  canChangeUnits,
  inWarehouse,
  newTake,
  openedTake,
  type StockTakeDetail,
  takeBody,
  takeProblems,
  toggled,
} from './stockTake';
import { asUnitGoods, unitBody, unitProblems } from './unit';

test('a unit names its goods in their order, each general product followed by its children', () => {
  const picked = [
    { goodsId: 5, goodsName: '溪水' },
    { id: 6, goodsName: '茶礼盒', childGoods: [{ id: 7 }, { id: 8 }] },
    { goodsName: '无编号' },
  ].map((goods) => asUnitGoods({ goodsId: 0, ...goods }));
  expect(unitBody({ name: '饮料区', items: picked })).toEqual({
    goodsIds: [5, 6, 7, 8, 0],
    id: null,
    name: '饮料区',
    note: undefined,
    warehouseId: undefined,
  });
});

const wordsOf = (problems: readonly Problem[]) => problems.map(({ text }) => text);

test('all that a unit lacks is found, its name first', () => {
  expect(wordsOf(unitProblems({}))).toEqual(['盘点单元名字为必填项，请填写！', '仓库为必填项，请选择！']);
  expect(unitProblems({ name: '饮料区', warehouseId: '1' })).toEqual([]);
});

const units = [
  { id: 1, name: 'A' },
  { id: 2, name: 'B' },
  { id: 3, name: 'C' },
];
const main = { id: 1, name: '主仓库', chargerId: 3, chargerName: '王建军' };
const begun = { ...newTake, ...inWarehouse(main), offered: units, chosen: units };

test('only units with a worker are counted, in their order', () => {
  const workers = ['7', undefined, '8'];
  const draft = {
    ...begun,
    charger: '3',
    stockFlag: 1,
    chosen: units.map((unit, index) => ({ ...unit, worker: workers[index] })),
  };
  expect(wordsOf(takeProblems(begun))).toEqual(['请选择盘点单元并设置盘点任务人员', '请先选择盘点人员']);
  expect(takeProblems(draft)).toEqual([]);
  expect(takeBody(draft)).toMatchObject({
    id: null,
    warehouseId: '1',
    warehouseChargerId: 3,
    stockFlag: 1,
    items: [
      { inventoryUnitId: 1, inventoryUnitName: 'A', worker: '7' },
      { inventoryUnitId: 3, inventoryUnitName: 'C', worker: '8' },
    ],
  });
  expect(takeBody({ ...draft, inventoryType: 2 })).toMatchObject({ stockFlag: 0, items: [] });
  expect(wordsOf(takeProblems({ inventoryType: 2, chosen: units }))).toEqual([
    '请先选择盘点人员',
    '请先选择盘点仓库',
  ]);
});

test('each warehouse is asked for its units once, and only where they are counted', () => {
  const moved = { ...begun, ...inWarehouse({ id: 2, name: '北环分仓' }) };
  expect(moved).toMatchObject({ chosen: [], warehouseChargerId: undefined });
  const whole = { ...moved, inventoryType: 2 };
  expect([newTake, begun, moved, whole].map(awaitsUnitsOf)).toEqual([undefined, undefined, '2', undefined]);
});

test('a stored stock take keeps its own keeper, and its units their workers', () => {
  const opened = openedTake(9, {
    inventory: { id: 9, warehouseChargerId: 3, status: 0, times: 2 },
    inventoryTaskList: [{ inventoryUnitId: 2, worker: 7, workerName: '孙磊' }],
    unitList: units,
  });
  expect(opened).toMatchObject({ warehouseChargerId: 3, inventoryType: 1 });
  expect(opened.chosen).toEqual([{ id: 2, name: 'B', worker: '7', workerName: '孙磊' }]);
  expect(canChangeUnits(opened)).toBe(false);
  expect(canChangeUnits({})).toBe(true);
  expect(toggled(opened.chosen, { id: 2 })).toEqual([]);
  expect(toggled(opened.chosen, { id: 1 }).map(({ id }) => id)).toEqual([2, 1]);
});

test('the units of a stored stock take stay when ids come as text', () => {
  const detail = fromJson<StockTakeDetail>(
    '{"inventory":{"inventoryType":"1"},"inventoryTaskList":[{"inventoryUnitId":"2","worker":7}],"unitList":[{"id":2}]}',
  );
  expect(takeBody(openedTake(9, detail ?? {})).items).toMatchObject([{ inventoryUnitId: 2, worker: '7' }]);
});
