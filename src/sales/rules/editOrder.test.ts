import type { SaleDocument, SaleHeader } from '@/documents/rules';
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
  expect(editTotals.total({ ...stored, account: {} }, true).header).toMatchObject({ fund: 0, fees: 0 });
});

const booked: SaleHeader = { financialStatus: 2, totalAmount: 100, subCost: 0 };
const badLine = [bottles(10, 10, { produceDate: '2026-13-01' })];

const cases: [string, string | undefined, Partial<SaleDocument>, SaleHeader?, boolean?][] = [
  ['nothing', undefined, {}],
  ['no salesman, before everything else', '请选择业务员', { header: {}, sales: badLine }],
  [
    'goods given by hand and by a promotion',
    '产品:牛奶有重复,请处理!',
    {
      gifts: [bottles(1, 0, { goodsId: 900, goodsName: '牛奶', gift: 1 })],
      promotionGifts: [bottles(1, 0, { goodsId: 900, goodsName: '牛奶', gift: 1, key: undefined })],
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
    { header: { companyWorkerId: 3 }, sales: badLine },
    booked,
  ],
  [
    'a warehouse that is gone',
    '仓库不正确或者没有选择仓库',
    { header: { companyWorkerId: 3, warehouseId: 77 } },
  ],
  [
    'another receivable of a booked order',
    '已收帐的单据，应收金额：90不等于修改前应收金额：100',
    { sales: [bottles(9, 10)] },
    booked,
  ],
  ['not money in a booked order that owes the same', undefined, { accounts: paid(999) }, booked],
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
    'a prepaid order not paid exactly',
    '使用资金(0)使用费用(0)不等于总金额(100)，不能提交！',
    { settlement: 1 },
  ],
  ['no money where prices are hidden', undefined, { accounts: paid(101) }, {}, false],
];

test.each(cases)('what stops a save: %s', (_, words, fields, loaded = {}, stockViewPrice = true) => {
  expect(editProblem(order(fields), loaded, { ...plainCompany, stockViewPrice }, lookups)).toBe(words);
});
