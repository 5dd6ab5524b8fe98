import { emptySale, type GoodsLine } from '@/documents/rules';
import { bottles, plainCompany, sampleOrder } from '@/documents/testing';
import { isGrossMarginFlagged } from './marginFilter';
import { outboundBody } from './outboundBody';
import { fromOwnWarehouse, fromStoredOutbound, outboundTotals, withCustomersSalesman } from './salesOutbound';

const line = (number: number, fields: Partial<GoodsLine> = {}): GoodsLine => ({
  goodsId: 7,
  goodsName: '溪水',
  unit: '瓶',
  gus: [
    { unitName: '瓶', value: 1 },
    { unitName: '箱', value: 12 },
  ],
  basicUnit: '瓶',
  basicNumber: number,
  number,
  reservedNumber5: 5,
  gift: 0,
  ...fields,
});
const gift = line(6, { gift: 1, giftFrom: 0, reservedNumber5: 0 });
const stored = { id: 4, merchantId: 8, merchantName: '阿娟便利店', totalNumber: 26, totalAmount: 100 };
const lookups = {
  workers: [{ id: 3, name: '王建军', salePartmentId: 2 }],
  warehouses: [{ id: 1, name: '主仓库' }],
  departments: [],
  cashAccounts: [],
};

test('a stored document shows gifts apart and goes back as it came', () => {
  const opened = fromStoredOutbound({ ...stored, items: [gift, line(20, { id: 9 } as object)] });
  expect(opened.header).toMatchObject({ totalNumber: 20, addProNumber: 6 });
  expect(opened.gifts).toMatchObject([{ basicNumber: 6 }]);
  const body = outboundBody(outboundTotals.total(opened), lookups, plainCompany, 4);
  expect(body).toMatchObject({
    id: 4,
    settlement: null,
    saleStyle: null,
    status: 4,
    totalNumber: 26,
    totalAmount: 100,
    businessAccountList: [],
  });
  expect(body.saleBusinessItemVoList).toMatchObject([
    { id: 9, basicUnit: '瓶', reservedNumber5: 5, gift: 0 },
    { gift: 1, giftFrom: 0, reservedNumber5: 0 },
  ]);
});

const cut = {
  id: 5,
  name: '满减',
  type: 1,
  ranges: [{ id: 1, minValue: 10, maxValue: 999, promotionValue: 15 }],
};
test.each([
  ['stay although the promotion is another now', {}, { totalAmount: 100, fullCutAmount: 30 }],
  [
    'are worked out anew after a change of quantity without its amount',
    { totalAmount: 90 },
    { totalAmount: 100, fullCutAmount: 15 },
  ],
  [
    'stay of a booked document, whatever its lines say',
    { totalAmount: 90, financialStatus: 3 },
    { totalAmount: 90, fullCutAmount: 30 },
  ],
])('stored sums %s', (_, header, expected) => {
  const items = [line(20, { promotionId: 5, promotionType: 1 })];
  const opened = fromStoredOutbound({ ...stored, fullCutAmount: 30, ...header, items });
  expect(outboundTotals.total({ ...opened, promotions: [cut] }).header).toMatchObject(expected);
});

test('codes that come as text mean the same', () => {
  const items = [line(20, { promotionId: 5, promotionType: 1 }), gift];
  const accounts = [{ accountId: 1, money: 5 }];
  const choices = { settlement: 1, invoice: 1, warehouseId: 1, businessAccountList: accounts };
  const written = JSON.stringify({ ...stored, ...choices, totalAmount: 90, items, promotions: [cut] });
  const { promotions, ...texts } = JSON.parse(written, (_, value) =>
    typeof value === 'number' ? `${value}` : value,
  );
  const opened = outboundTotals.total({ ...fromStoredOutbound(texts), promotions });
  expect(outboundBody(opened, lookups, plainCompany, 2)).toMatchObject({
    merchantId: 8,
    warehouseName: '主仓库',
    settlement: 1,
    invoice: 1,
    businessAccountList: null,
    totalAmount: 100,
    fullCutAmount: 15,
    saleBusinessItemVoList: [{ gift: 0 }, { gift: 1 }],
  });
});

test('an order that was prepaid to parts of a cent stays paid, also after a change that is taken back', () => {
  const items = [line(1.4, { reservedNumber5: 4.34 })];
  const ordered = { ...stored, settlement: 1, totalAmount: 6.076, fund: 4.866, fees: 1.21 };
  const account = { leftMoney: 9, leftCost: 9, orderCostRadio: 20 };
  const opened = { ...fromStoredOutbound({ ...ordered, items }), promotions: [], account };
  const { total } = outboundTotals;
  const more = total({ ...opened, sales: opened.sales.map((sold) => ({ ...sold, number: 2 })) });
  expect(more.header).toMatchObject({ totalAmount: 8.68, fund: 4.87, fees: 1.21 });
  for (const document of [total(opened), total(opened, true), total({ ...more, sales: opened.sales })])
    expect(document.header).toMatchObject({ totalAmount: 6.076, fund: 4.866, fees: 1.21 });
});

test('a new document leaves out what was not entered, a prepaid one its discount and cash too', () => {
  const accounts = [{ key: 'a', accountId: 1, accountName: '现金', money: '5' }];
  const sales = [bottles(1, 2, { afterSale: 1, notes: 'x', arrivePrice: 1 } as object)];
  const header = { subCost: '3', reservedStr1: '抬头', merchantPhone: '' };
  const send = (settlement: number) =>
    outboundBody(sampleOrder({ accounts, sales, header, settlement }), lookups, plainCompany, 2);
  const left = { id: null, reservedStr1: null, reservedStr6: null, merchantPhone: null, totalAmount: null };
  expect(send(2)).toMatchObject({ ...left, subCost: '3', businessAccountList: [{ money: '5' }] });
  expect(send(1)).toMatchObject({ ...left, subCost: 0, businessAccountList: null });
  const [sent = {}] = send(2).saleBusinessItemVoList;
  for (const field of ['afterSale', 'notes', 'arrivePrice', 'gus', 'key'])
    expect(sent).not.toHaveProperty(field);
});

test('whoever keeps a warehouse sells from it; a continued draft stays in its own', () => {
  const warehouses = [
    { id: 1, name: '主仓库', major: 1 },
    { id: 2, name: '车载仓', chargerId: 3 },
  ];
  const start = emptySale();
  expect(fromOwnWarehouse(start, warehouses, 3)).toMatchObject({ saleStyle: 3, header: { warehouseId: 2 } });
  expect(fromOwnWarehouse(start, warehouses, 5)).toMatchObject({ saleStyle: 1, header: { warehouseId: 1 } });
  const continued = { ...start, header: { warehouseId: 1 } };
  expect(fromOwnWarehouse(continued, warehouses, 3).header.warehouseId).toBe(1);
});

test('the customer’s salesman sells, else the one already set, else the user', () => {
  const user = { workerId: 6, realname: '赵敏', departId: 1 };
  const none = { header: {} };
  const choose = (document: object, workerId?: number) =>
    withCustomersSalesman({ ...emptySale(), ...document }, { customer: { workerId } }, lookups.workers, user);
  expect(choose(none, 3)).toMatchObject({
    departmentLocked: true,
    header: { companyWorkerId: 3, departId: 2 },
  });
  const set = { header: { companyWorkerId: 4, departId: 7 } };
  expect(choose(set)).toMatchObject({ departmentLocked: false, header: { companyWorkerId: 4, departId: 7 } });
  expect(choose(none)).toMatchObject({ header: { companyWorkerId: 6, companyWorker: '赵敏', departId: 1 } });
});

test.each([
  ['10', '20', 8.5, true],
  ['10', '20', 9.5, false],
  ['15', '', 8.5, true],
  ['', '5', 11, true],
  ['', '5', 9, false],
  ['', '', 8.5, false],
  ['-', '20', 0, false],
])(
  'margins from %s to %s mark goods that cost %s and sold for 10: %s',
  (lowGross, upGross, arrivePrice, marked) => {
    expect(isGrossMarginFlagged(bottles(1, 10, { arrivePrice }), { lowGross, upGross })).toBe(marked);
  },
);
