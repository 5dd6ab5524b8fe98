import { awaited, type Choices } from '@/core/choices';
import { accountOf, forCustomer } from './saleCustomer';
import { emptySale, type SaleDocument } from './saleDocument';
import { withHeldMoney } from './saleFunds';
import {
  followWarehouse,
  noDepartment,
  salesmanDefault,
  type Worker,
  warehouseDefault,
  warehouseOfStyle,
  withUsualWarehouse,
} from './saleHeader';
import { repriceSalesLines } from './saleLines';

const main = { id: 1, name: '主仓库', major: 1, chargerId: 3 };
const car = { id: 2, name: '车载仓', chargerId: 7 };

test('a new document starts from the user’s own warehouse, else from the main one', () => {
  expect(warehouseDefault([main, car], 7)).toBe(car);
  expect(warehouseDefault([main, car], 5)).toBe(main);
  expect(warehouseDefault([car], undefined)).toBeUndefined();
});

test.each([
  ['sold from the car', 3, 7, car],
  ['sold from the car of a salesman without one', 3, 5, main],
  ['sold directly', 1, 7, main],
])('goods %s', (_, style, salesman, warehouse) => {
  expect(warehouseOfStyle([main, car], style, salesman)).toBe(warehouse);
});

test('a warehouse chosen by hand stays until the sale style or the salesman changes', () => {
  const before = { ...emptySale(), header: { companyWorkerId: 7, warehouseId: 9 } };
  const warehouseAfter = (fields: object) =>
    followWarehouse({ ...before, ...fields }, before, [main, car]).header.warehouseId;
  expect(warehouseAfter({ customerId: 3 })).toBe(9);
  expect(warehouseAfter({ saleStyle: 3 })).toBe(car.id);
  expect(warehouseAfter({ header: { companyWorkerId: 5, warehouseId: 9 } })).toBe(main.id);
});

test('a warehouse that came with the sale style is none that was chosen by hand while a customer’s terms come', () => {
  const order = { ...emptySale(), header: { companyWorkerId: 7, warehouseId: 1 } };
  const chosen = forCustomer(order, { id: 9, name: '千禧便利店' });
  const byCar = followWarehouse({ ...chosen, saleStyle: 3 }, chosen, [main, car]);
  expect([byCar.header.warehouseId, byCar.chosenWith?.warehouseId]).toEqual([car.id, car.id]);
});

test('a direct sale leaves the main warehouse, also when the list comes after the customer’s salesman', () => {
  const usual = (header: object) =>
    withUsualWarehouse({ ...emptySale(), header }, [main, car], 7).header.warehouseId;
  expect(usual({ companyWorkerId: 7 })).toBe(main.id);
  expect(usual({})).toBe(car.id);
  expect(usual({ companyWorkerId: 7, warehouseId: 9 })).toBe(9);
});

describe('the salesman of a document', () => {
  const user = { workerId: 1, realname: '李晓峰', departId: 9 };
  const workers = [
    { id: 4, name: '赵敏', salePartmentId: 2 },
    { id: 5, name: '孙磊' },
  ];
  test.each([
    [
      'is the customer’s, with his department',
      4,
      false,
      { companyWorkerId: 4, departId: 2, departmentLocked: true },
    ],
    ['who may have none', 5, false, { companyWorkerId: 5, departId: undefined, departmentLocked: false }],
    [
      'is the user for a customer without one',
      0,
      false,
      { companyWorkerId: 1, departId: 9, departmentLocked: false },
    ],
    [
      'or where every user sells for himself',
      4,
      true,
      { companyWorkerId: 1, departId: 9, departmentLocked: true },
    ],
  ])('%s', (_, workerId, alwaysUser, expected) => {
    const customer = { workerId, worker: '某人', departId: 3 };
    expect(salesmanDefault(customer, workers, user, alwaysUser)).toMatchObject(expected);
  });

  test('where there are no workers he has the department of his customer, else the user’s, but not while they are awaited', () => {
    const departOf = (departId: number | undefined, none = awaited) =>
      salesmanDefault({ workerId: 4, departId }, none, user, false).departId;
    expect([departOf(3, []), departOf(undefined, []), departOf(3)]).toEqual([3, 9, undefined]);
  });
});

test('another customer’s prices by sale unit; goods he has no price for cost 0, later ones have his price', () => {
  const line = { goodsId: 1, goodsName: '可乐', saleUnit: '箱', saleUnitPrice: 99, price: 9 };
  const gus = [
    { unitName: '瓶', value: 1, unitPrice: 3 },
    { unitName: '箱', value: 12, unitPrice: 35 },
  ];
  const larger = { ...line, gus: [{ unitName: '箱', value: 24 }] };
  const lines = [line, larger, { ...line, saleUnit: '提' }, { ...line, goodsId: 2 }, { ...line, goodsId: 3 }];
  const repriced = repriceSalesLines(lines, [1, 1, 2], [{ goodsId: 1, gus }]);
  expect(repriced.map(({ saleUnitPrice, price }) => [saleUnitPrice, price])).toEqual([
    [35, 2.92],
    [70, 2.92],
    [0, 0],
    [0, 0],
    [99, 9],
  ]);
  const units = [
    { unitName: '瓶', value: 1, unitPrice: 8 },
    { unitName: '箱', value: 24, unitPrice: 99 },
  ];
  const [all] = repriceSalesLines([{ ...line, gus: units }], [1], [{ goodsId: 1, gus }]);
  expect(all?.gus?.map(({ unitPrice }) => unitPrice)).toEqual([3, 70]);
});

test.each([
  ['on its way', 2, 1, 8, 110],
  ['still a draft', 1, 1, 8, 100],
  ['booked', 2, 2, 8, 100],
  ['for another customer now', 2, 1, 9, 100],
])('the fund held by a stored document that is %s', (_, status, financialStatus, customerId, leftMoney) => {
  const held = { fund: '10', fees: 5, status, financialStatus };
  const stored = { header: { merchantId: 8 }, promotionGifts: [], worth: '' };
  const account = withHeldMoney({ leftMoney: 100, leftCost: 0 }, held, { customerId, stored });
  expect(account.leftMoney).toBe(leftMoney);
});

test.each([undefined, { leftMoney: undefined, orderCostRadio: 5 }])(
  'a customer whose account is %p pays nothing from it',
  (customerAccount) => {
    expect(accountOf({ customerAccount })).toMatchObject({ money: 0, leftMoney: 0, leftCost: 0 });
  },
);

test('a department is asked for only once it can’t come by itself any more', () => {
  const words = '请选择营销部门！';
  const said = (fields: Partial<SaleDocument>, workers: Choices<Worker> = []) =>
    noDepartment({ ...emptySale(), customerId: 4, ...fields }, { workers }, words) === words;
  expect([said({}), said({ account: {} }, awaited)]).toEqual([false, false]);
  expect([said({ account: {} }), said({ refused: { account: true } })]).toEqual([true, true]);
});
