import { type DocumentField, documentStatus, type SaleDocument, type SaleHeader } from '@/documents/rules';
import { bottles, plainCompany, sampleOrder } from '@/documents/testing';
import { outboundProblem } from './outboundProblem';

const warehouses = [{ id: 1, name: '主仓库' }];
const { undelivered, audited } = documentStatus;

const refusalOf = (
  header: SaleHeader,
  fields: Partial<SaleDocument> = {},
  { status = undelivered as number, company = plainCompany } = {},
) => {
  const document = sampleOrder(fields);
  const full = { totalAmount: 100, ...document.header, ...header };
  return outboundProblem({ ...document, header: full }, company, { warehouses, departments: [] }, status);
};
const problemOf = (...given: Parameters<typeof refusalOf>) => refusalOf(...given)?.text;

const account = { leftMoney: 50, leftCost: 80, orderCostRadio: 50 };
const gift = { gift: 1, giftFrom: 1 };
const line = (fields: object) => ({ sales: [bottles(1, 1, fields)] });
const tooMuch = '大于总金额(100)-优惠金额(0)，不能提交！如果已经收款，请建立收款单对多余款项上账';

const money: [string, SaleHeader, Partial<SaleDocument>, string | undefined][] = [
  ['nothing used', {}, {}, undefined],
  ['fund below 0', { fund: '-1' }, {}, '使用资金(-1)不能小于0'],
  ['fees below 0', { fees: -0.5 }, {}, '使用费用(-0.5)不能小于0'],
  ['more than the fund', { fund: '50.1' }, { account }, '使用资金(50.1)不能大于可用资金(50)'],
  ['all of the fund', { fund: 50 }, { account }, undefined],
  [
    'fees over their share',
    { fees: 60, fullCutAmount: 10 },
    { account },
    '使用费用(60)不能大于(45)：(总金额(100)-满减金额(10))的50%',
  ],
  [
    'more than all fees',
    { fees: 40 },
    { account: { ...account, leftCost: 30 } },
    '使用费用(40)不能超出可用费用(30)',
  ],
  [
    'more than is due, from three sides',
    { fund: 50, fees: 10 },
    { account, settlement: 3, accounts: [{ key: 'a', accountId: 1, money: '45' }] },
    `账户总额(45)使用资金(50)使用费用(10)${tooMuch}`,
  ],
  [
    'exactly what is due, in decimals',
    { fund: 0.1, fees: 0.2, totalAmount: 0.6 },
    { account, accounts: [{ key: 'a', accountId: 1, money: '0.3' }] },
    undefined,
  ],
  [
    'what is shown to be due, where goods cost parts of a cent',
    { totalAmount: 6.526 },
    { accounts: [{ key: 'a', accountId: 1, money: '6.53' }] },
    undefined,
  ],
  [
    'prepaid and a cent short',
    { fund: 49.99, fees: 50 },
    { account, settlement: 1 },
    '使用资金(49.99)使用费用(50)不等于总金额(100)，不能提交！',
  ],
  ['cash without its account', {}, { accounts: [{ key: 'a', money: 5 }] }, '请选择账户'],
  ['a customer whose terms have not come', {}, { account: undefined }, '数据还没有加载，请稍后再试！'],
];
test.each(money)('money: %s', (_, header, fields, words) => {
  expect(problemOf(header, fields)).toBe(words);
});

test('what a prepaid document leaves open does not hold up its audit; more than it costs does', () => {
  const paidWith50 = (totalAmount: number) =>
    problemOf({ fund: 50, totalAmount }, { account, settlement: 1 }, { status: audited });
  expect(paidWith50(100)).toBeUndefined();
  expect(paidWith50(40)).toBe('使用资金(50)使用费用(0)不等于总金额(40)，不能提交！');
});

const lines: [string, Partial<SaleDocument>, string | undefined][] = [
  ['too small a quantity', { sales: [bottles(0.00009, 1)] }, '溪水没有填写数量'],
  ['the smallest quantity', { sales: [bottles(0.0001, 1)] }, undefined],
  ['sold for nothing', { sales: [bottles(1, 0)] }, '溪水没有填写价格'],
  ['sold for nothing in its sale unit', line({ saleUnitPrice: 0, price: 5 }), '溪水没有填写价格'],
  ['given for nothing', { gifts: [bottles(1, 0, gift)] }, undefined],
  ['given with an emptied price', { gifts: [bottles(1, '' as never, gift)] }, '溪水没有填写价格'],
  ['the thirteenth month', line({ produceDate: '2026-13-01' }), '溪水生产日期格式不正确'],
  ['made tomorrow', line({ produceDate: '2026-03-11' }), undefined],
  ['made the day after', line({ produceDate: '2026-03-12' }), '溪水的生产日期不能大于今天！'],
  [
    'two batches of one day',
    { sales: [bottles(1, 1, { goodsId: 4, batch: 'a' }), bottles(1, 1, { goodsId: 4, batch: 'b' })] },
    '销售商品:溪水有重复,请处理!',
  ],
  [
    'sold and given',
    { sales: [bottles(1, 1, { goodsId: 4 })], gifts: [bottles(1, 0, { ...gift, goodsId: 4 })] },
    undefined,
  ],
  [
    'given twice by promotions',
    { gifts: [0, 0].map((giftFrom) => bottles(1, 0, { gift: 1, giftFrom, goodsId: 4 })) },
    undefined,
  ],
];
test.each(lines)('lines: %s', (_, fields, words) => {
  expect(problemOf({}, fields)).toBe(words);
});

test('prices are no matter of users who may not see them', () => {
  const company = { ...plainCompany, stockViewPrice: false };
  expect(problemOf({ fund: 999 }, { sales: [bottles(1, 0)] }, { company })).toBeUndefined();
  const promoted = { sales: [bottles(1, 9, { promotionId: 5 })], promotions: undefined };
  expect(problemOf({}, promoted, { company })).toBeUndefined();
  expect(problemOf({}, promoted)).toBe('数据还没有加载，请稍后再试！');
});

test('of several problems the one that matters most is told, and leads to its field', () => {
  const bad = { sales: [bottles(0, 1)], account, settlement: 1 };
  const company = { ...plainCompany, saleDepartment: true };
  const told: [SaleHeader, string, DocumentField?][] = [
    [{ companyWorkerId: undefined, departId: undefined }, '请选择业务员', 'companyWorkerId'],
    [{ departId: undefined, fund: -1 }, '请选择营销部门', 'departId'],
    [{ fund: -1, warehouseId: 9 }, '使用资金(-1)不能小于0', 'fund'],
    [{ warehouseId: 9 }, '仓库不正确或者没有选择仓库', 'warehouseId'],
    [{}, '使用资金(0)使用费用(0)不等于总金额(100)，不能提交！', 'fund'],
    [{ fund: 50, fees: 50 }, '溪水没有填写数量'],
  ];
  for (const [header, text, field] of told)
    expect(refusalOf(header, bad, { company })).toEqual({ text, field });
});

test('a booked document may change in everything but what the customer owes', () => {
  const header = { merchantId: 8, financialStatus: 3, totalAmount: 100, subCost: 5 };
  const stored = { header, promotionGifts: [], worth: '' };
  expect(problemOf({ fund: 999, totalAmount: 110, subCost: '15' }, { stored })).toBeUndefined();
  expect(problemOf({ totalAmount: 95.004 }, { stored })).toBeUndefined();
  expect(problemOf({ totalAmount: 95.01 }, { stored })).toBe(
    '已收帐的单据，应收金额：95.01不等于修改前应收金额：95',
  );
});
