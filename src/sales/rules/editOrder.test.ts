import { changeSettlement, fromStoredSale, payPrepaid, type SaleDocument } from '@/documents/rules';
import { bottles, plainCompany, sampleOrder } from '@/documents/testing';
import { editBody, editProblem, editTotals } from './editOrder';

const order = (fields: Partial<SaleDocument> = {}) => editTotals.total(sampleOrder(fields));
const lookups = { workers: [], warehouses: [{ id: 1, name: '总仓' }], departments: [], cashAccounts: [] };
const paid = (money: number) => [{ key: 'a', accountId: 1, money }];

test('gifts of promotions count as gifts and go out in the total', () => {
  const gifts = [bottles(3, 0, { gift: 1, giftFrom: 1 })];
  const promotionGifts = [bottles(2, 0, { gift: 1, giftFrom: 0 })];
  const summed = order({ gifts, promotionGifts });
  expect(summed.header).toMatchObject({ totalNumber: 10, addProNumber: 5 });
  expect(editBody(summed, lookups, plainCompany)).toMatchObject({ totalNumber: 15 });
});

test('a prepaid order keeps its fund and fees until goods come or go', () => {
  const account = { leftMoney: 5000, leftCost: 100, orderCostRadio: 5 };
  const stored = sampleOrder({ header: { fund: 60, fees: 3 }, settlement: 1, account });
  expect(editTotals.total(stored).header).toMatchObject({ fund: 60, fees: 3 });
  expect(editTotals.total(stored, true).header).toMatchObject({ fund: 95, fees: 5 });
  // Balances that come after the goods went pay for what is left, not for what was there.
  const changed = editTotals.total({ ...stored, account: undefined }, true);
  expect(payPrepaid({ ...changed, account }, editTotals).header).toMatchObject({ fund: 95, fees: 5 });
});

describe('a stored order whose promotion may have ended', () => {
  const milk = {
    goodsId: 1,
    goodsName: '牛奶',
    basicUnit: '盒',
    unit: '盒',
    gus: [{ unitName: '盒', value: 1 }],
  };
  const sold = {
    ...milk,
    gift: 0,
    basicNumber: 32,
    number: 32,
    reservedNumber5: 10,
    promotionId: 5,
    promotionType: 1,
  };
  const given = { ...milk, gift: 1, giftFrom: 0, basicNumber: 2, number: 2, reservedNumber5: 0 };
  const opened = fromStoredSale({
    id: 7,
    merchantId: 8,
    merchantName: '阿娟便利店',
    settlement: 2,
    financialStatus: 2,
    totalAmount: 320,
    totalNumber: 34,
    fullCutAmount: 15,
    orientMoney: 0,
    fund: 50,
    saleBusinessItemVoList: [sold, given],
  });
  const asStored = { totalAmount: 320, fullCutAmount: 15, totalNumber: 32, addProNumber: 2, fund: 50 };
  const sell = (order: SaleDocument, number: number) =>
    editTotals.total({
      ...order,
      sales: order.sales.map((line) => ({ ...line, number, basicNumber: number })),
    });

  test('keeps its sums until a line is worth something else, and has them again after a correction', () => {
    const ended = editTotals.total({ ...opened, account: {}, promotions: [] });
    expect(ended).toMatchObject({ header: asStored, promotionGifts: [{ basicNumber: 2 }] });
    expect(sell(ended, 33).header).toMatchObject({ totalAmount: 330, fullCutAmount: 0 });
    expect(sell(sell(ended, 33), 32).header).toMatchObject(asStored);
  });

  test('loses nothing to a changed line while the promotions have not come', () => {
    const changed = sell(opened, 33);
    expect(changed).toMatchObject({
      header: { totalAmount: 330, fullCutAmount: 15 },
      promotionGifts: [{ basicNumber: 2 }],
    });
  });

  test('keeps each gift with its batch, where two promotions give the same goods', () => {
    const gift = { id: 9, rangeId: 1, goodsId: 1, goodsName: '牛奶', number: 2, unit: '盒' };
    const promotion = {
      name: '乙',
      type: 2,
      ranges: [{ id: 1, minValue: 330, maxValue: 999 }],
      giftList: [gift],
    };
    const lines = [
      sold,
      { ...given, id: 71, note: '甲', batch: 'A' },
      { ...given, id: 72, note: '乙', batch: 'B' },
    ];
    const stored = fromStoredSale({
      id: 7,
      merchantId: 8,
      merchantName: '店',
      saleBusinessItemVoList: lines,
    });
    const order = editTotals.total({ ...stored, promotions: [{ id: 5, ...promotion }] });
    const gifts = (order: SaleDocument) => order.promotionGifts.map(({ id, batch }) => [id, batch]);
    const both = [
      [71, 'A'],
      [72, 'B'],
    ];
    expect(gifts(order)).toEqual(both);
    expect(gifts(sell(order, 33))).toEqual([[72, 'B']]);
    expect(gifts(sell(sell(order, 33), 32))).toEqual(both);
  });

  test('once booked, goes on paying as it did whatever the balances are', () => {
    const poor = { ...opened, account: { leftMoney: 0, leftCost: 0 } };
    expect(changeSettlement(poor, 3, editTotals).header.fund).toBe(50);
  });

  test('once booked, keeps its cash and its discount with every settlement, and can be saved', () => {
    const booked = fromStoredSale({
      id: 7,
      merchantId: 8,
      merchantName: '阿娟便利店',
      companyWorkerId: 3,
      warehouseId: 1,
      settlement: 2,
      financialStatus: 2,
      totalAmount: 305,
      subCost: 5,
      fund: 50,
      businessAccountList: [{ accountId: 1, money: 250 }],
      saleBusinessItemVoList: [],
    });
    const prepaid = changeSettlement(booked, 1, editTotals);
    const answered = editTotals.total({ ...prepaid, account: {}, promotions: [] });
    expect(editProblem(answered, plainCompany, lookups)).toBeUndefined();
    expect(editBody(answered, lookups, plainCompany)).toMatchObject({
      settlement: 1,
      subCost: 5,
      businessAccountList: [{ money: 250 }],
    });
    const back = changeSettlement(changeSettlement(prepaid, 1, editTotals), 2, editTotals);
    expect(back).toMatchObject({ accounts: booked.accounts, header: { subCost: 5, fund: 50 } });
  });
});

test('what the lists no longer name goes back as it was stored', () => {
  const crate = {
    goodsId: 1,
    goodsName: '溪水',
    basicUnit: '提',
    unit: '瓶',
    gus: [{ unitName: '瓶', value: 1 }],
  };
  const opened = fromStoredSale({
    id: 7,
    merchantId: 8,
    merchantName: '阿娟便利店',
    departId: 4,
    departName: '旧部门',
    warehouseId: 6,
    warehouseName: '旧仓库',
    saleBusinessItemVoList: [
      { ...crate, gift: 0, basicNumber: 12, number: 2, price: 3, reservedNumber5: 18 },
    ],
    businessAccountList: [{ accountId: 21, accountName: '老账户', money: 5 }],
  });
  const company = { ...plainCompany, saleDepartment: true };
  expect(editBody(editTotals.total(opened), lookups, company)).toMatchObject({
    departName: '旧部门',
    warehouseName: '旧仓库',
    businessAccountList: [{ accountId: 21, accountName: '老账户', money: 5 }],
    saleBusinessItemVoList: [{ basicUnit: '提', basicNumber: 12, number: 2, price: 3, reservedNumber5: 18 }],
  });
});

const booked: SaleDocument['stored'] = {
  header: { financialStatus: 2, totalAmount: 100, subCost: 0 },
  promotionGifts: [],
  worth: '',
};
const badLine = [bottles(10, 10, { produceDate: '2026-13-01' })];

const cases: [string, string | undefined, Partial<SaleDocument>, boolean?][] = [
  ['nothing', undefined, {}],
  ['no salesman, before everything else', '请选择业务员', { header: {}, sales: badLine }],
  [
    'goods given by hand and by a promotion',
    '产品:牛奶有重复,请处理!',
    {
      gifts: [bottles(1, 0, { goodsId: 900, goodsName: '牛奶', gift: 1 })],
      promotionGifts: [bottles(1, 0, { goodsId: 900, goodsName: '牛奶', gift: 1, giftFrom: 0 })],
    },
  ],
  ['a bad line', '溪水生产日期格式不正确', { sales: badLine }],
  [
    'a bad line before a missing warehouse',
    '溪水生产日期格式不正确',
    { header: { companyWorkerId: 3 }, sales: badLine },
  ],
  [
    'unless the order is booked',
    '仓库不正确或者没有选择仓库',
    { header: { companyWorkerId: 3 }, sales: badLine, stored: booked },
  ],
  [
    'a warehouse that is gone',
    '仓库不正确或者没有选择仓库',
    { header: { companyWorkerId: 3, warehouseId: 77 } },
  ],
  [
    'another receivable of a booked order',
    '已收帐的单据，应收金额：90不等于修改前应收金额：100',
    { sales: [bottles(9, 10)], stored: booked },
  ],
  ['not money in a booked order that owes the same', undefined, { accounts: paid(999), stored: booked }],
  [
    'more fund than there is',
    '使用资金(20)不能超出可用资金(0)',
    { header: { companyWorkerId: 3, warehouseId: 1, fund: 20 } },
  ],
  [
    'more received than owed',
    '账户总额(101)使用资金(0)使用费用(0)大于总金额(100)-优惠金额(0)，不能提交！',
    { accounts: paid(101) },
  ],
  [
    'more paid out than came back',
    '账户总额(-40)大于总金额(-30)-优惠金额(0)，不能提交！',
    { sales: [], returns: [bottles(3, 10, { gift: 2 })], accounts: paid(-40) },
  ],
  ['not a part of it', undefined, { sales: [], returns: [bottles(3, 10, { gift: 2 })], accounts: paid(-20) }],
  [
    'a prepaid order not paid exactly',
    '使用资金(0)使用费用(0)不等于总金额(100)，不能提交！',
    { settlement: 1 },
  ],
  ['no money where prices are hidden', undefined, { accounts: paid(101) }, false],
];

test.each(cases)('what stops a save: %s', (_, words, fields, stockViewPrice = true) => {
  expect(editProblem(order(fields), { ...plainCompany, stockViewPrice }, lookups)?.text).toBe(words);
});
