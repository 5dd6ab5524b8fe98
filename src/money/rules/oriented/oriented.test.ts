/*
 * Runs the pre-receipt and pre-payment rules on plain objects. `paid` and `prepaid` fill in a
 * record, and each case overrides just the fields it is about. The cases follow a record's path:
 * an amount finds its tier, the promotion or the customer changes, problems are listed, and the
 * body to send is built. The rules build new records rather than change the ones they get, which
 * is what lets the tests share their fixtures.
 */
import type { GoodsLine } from '@/documents/rules';
import { strategy } from './orientedPrepayment';
import {
  countedGoods,
  openedPrePayment,
  type PrePayment,
  prePaymentBody,
  prePaymentProblems,
  withBrandGoods,
  withPickedGoods,
} from './prePayment';
import {
  atAmount,
  forCustomer,
  matchTier,
  type OrientedPromotion,
  openedPreReceipt,
  type PreReceipt,
  preReceiptBody,
  preReceiptProblems,
  underPromotion,
} from './preReceipt';

/**
 * Tiers 50 and 51 lie half a cent apart, so one amount can be near both and the order of `ranges`
 * decides.
 */
const bonus: OrientedPromotion = {
  id: 5,
  name: '送100',
  subType: strategy.bonus,
  ranges: [
    { id: 50, minValue: 1000, promotionValue: 100 },
    { id: 51, minValue: 1000.005, promotionValue: 200 },
    { id: 52, minValue: 3000, promotionValue: 400 },
  ],
  goodsList: [{ id: 4, goodsName: '花生' }],
};
/**
 * The gift belongs to the tier through `rangeId`, so its 40 pieces appear only once an amount hits
 * tier 60.
 */
const held: OrientedPromotion = {
  id: 6,
  name: '存货',
  subType: strategy.goods,
  ranges: [{ id: 60, minValue: 2500 }],
  giftList: [
    { id: 7, goodsId: 6, goodsName: '油', unit: '桶', packNorms: '1箱=4桶', rangeId: 60, number: 40 },
  ],
};
const account = { key: 'a', accountId: 1, money: '1000' };
const paid = (fields: Partial<PreReceipt> = {}): PreReceipt => ({
  ...openedPreReceipt(),
  accounts: [account],
  ...fields,
});
/**
 * Only the first problem is compared, so the tables below also fix the order of the checks. An
 * empty list gives undefined, which stands for a record without problems.
 */
const first = (problems: readonly { text: string }[]) => problems[0]?.text;

// 1000.004 is nearer to tier 51 at 1000.005, yet tier 50 comes first in the list and wins.
// 2999.995 is half a cent short of 3000 and still hits, while 2999.99 is a whole cent short and
// misses.
test.each([
  ['1000', 50],
  ['1000.004', 50],
  ['2999.995', 52],
  ['2999.99', undefined],
  ['', undefined],
  ['-', undefined],
  ['abc', undefined],
])('%s hits the first tier within a cent', (amount, id) => {
  expect(matchTier(bonus, amount)?.id).toBe(id);
});

test('a promotion that holds goods takes the amount that is there, one with a bonus waits for it', () => {
  const typed = paid({ payMoney: '2500' });
  expect(underPromotion(held, typed)).toMatchObject({ tier: { id: 60 }, goods: [{ number: 40 }] });
  const turned = { ...typed, ...underPromotion(held, typed) };
  // The amount 1000 would hit tier 50, but choosing the promotion doesn't look for it. The tier
  // and the goods taken from `held` must be gone as well.
  expect(underPromotion(bonus, { ...turned, payMoney: '1000' })).toEqual({
    promotionId: 5,
    tier: undefined,
    bonus: 0,
    goods: [],
  });
  expect(atAmount(bonus, '1000').tier?.promotionValue).toBe(100);
});

test('another customer loses the promotion, the same one keeps it', () => {
  const chosen = paid({ customerId: 1, promotionId: 6, goods: held.giftList });
  expect({ ...chosen, ...forCustomer({ id: 2 }, chosen) }).toMatchObject({
    promotionId: undefined,
    goods: [],
  });
  expect({ ...chosen, ...forCustomer({ id: 1 }, chosen) }).toMatchObject({ promotionId: 6 });
});

// Without account rows there is no row to complain about, so 999 fails on its tier alone. With two
// rows the first is complete, and the second, which has money but no account, is the one that
// speaks.
test.each([
  [{}, undefined, '预收金额必须符合级别定义'],
  [{ payMoney: '999', accounts: [] }, bonus, '预收金额必须符合级别定义'],
  [{ payMoney: '1000', accounts: [account, { key: 'b', money: '5' }] }, bonus, '收款账户不能为空！'],
  [{ payMoney: '1000', accounts: [{ ...account, money: 0 }] }, bonus, '请填写收款金额！'],
  [{ payMoney: '1000', accounts: [{ ...account, money: 'abc' }] }, bonus, '请填写收款金额！'],
  [{ payMoney: '1000' }, bonus, undefined],
])('pre-receipt %j', (fields, promotion, words) => {
  expect(first(preReceiptProblems(paid(fields), promotion))).toBe(words);
});

test('gifts of a tier go without their quantity, stored goods with theirs until the amount changes', () => {
  const body = preReceiptBody(paid(atAmount(held, '2500')), { status: 0, type: 2 });
  expect(body.customerOrientPaymentGoodsList).toEqual([{ id: 7, goodsId: 6, goodsName: '油', unit: '桶' }]);
  expect(body.paymentAccountList).toEqual([{ accountId: 1, money: '1000' }]);

  const stored = {
    id: 9,
    code: 'Y1',
    name: '存货',
    promotionCode: 'C',
    contactor: '胡',
    money: 2600.3,
    payMoney: 2500,
    customerOrientPaymentGoodsList: [{ id: 90, goodsId: 6, goodsNumber: 40, packNorms: '1箱' }],
  };
  const opened = openedPreReceipt(stored);
  // Plain floating point makes 2600.3 - 2500 come out slightly above 100.3, so this exact
  // comparison holds only while the difference is rounded.
  expect(opened.bonus).toBe(100.3);
  const changed = preReceiptBody(opened, { status: 2, type: 2, stored });
  // `contactor` isn't part of the record under work: it reaches the body from `stored`, which
  // therefore has to be passed along on a change.
  expect(changed).toMatchObject({ id: 9, contactor: '胡', status: 2 });
  expect(changed).not.toHaveProperty('name');
  expect(changed).not.toHaveProperty('code');
  expect(changed.customerOrientPaymentGoodsList).toEqual([{ id: 90, goodsId: 6, goodsNumber: 40 }]);
});

const line = { key: 'l', id: 3, goodsId: 8, goodsName: '奶', barcode: '69', goodsNumber: '7' };
const prepaid = (fields: Partial<PrePayment> = {}): PrePayment => ({
  ...openedPrePayment(),
  code: 'Y1',
  name: '备货',
  payMoney: '500',
  bonus: '20',
  supplierId: 2,
  supplierName: '禾牧里',
  accounts: [account],
  goods: [line],
  ...fields,
});

// Several rows break two rules at once to show which is heard first: a missing account before a
// missing supplier, missing goods before a missing bonus. An empty bonus passes with type 2,
// because only the bonus strategy asks for one.
test.each<[Partial<PrePayment>, string | undefined]>([
  [{ code: '', name: '' }, '请填写活动编号！'],
  [{ name: '', payMoney: '' }, '请填写活动名称！'],
  [{ payMoney: 'abc' }, '请填写预付金额！'],
  [{ accounts: [{ key: 'b', money: 0 }], supplierName: '' }, '付款账户不能为空！'],
  [{ accounts: [{ ...account, money: 'x' }] }, '请填写付款金额！'],
  [{ goods: [{ ...line, goodsId: 0 }], bonus: 0 }, '请添加产品'],
  [{ bonus: '0.00' }, '请填写赠送金额且大于0'],
  [{ bonus: '', type: 2 }, undefined],
  [{ supplierName: undefined }, '请选择供货商！！'],
  [{ type: 0 }, '请选择优惠策略！！'],
])('pre-payment %j', (fields, words) => {
  expect(first(prePaymentProblems(prepaid(fields), '陈立国'))).toBe(words);
});

test('a buyer who is not in the list stops the save', () => {
  expect(first(prePaymentProblems(prepaid(), undefined))).toBe('请选择采购人！！');
});

test('only stored lines go back with an id, and quantities only where the money stands for goods', () => {
  const rows = [8, 9, 9].map((goodsId) => ({ goodsId, goodsName: `${goodsId}` }));
  const branded = withBrandGoods([line], rows);
  expect(branded.map(({ id, goodsId, goodsName }) => [id, goodsId, goodsName])).toEqual([
    [null, 9, '9'],
    [3, 8, '奶'],
  ]);
  // The first entry carries the key of an existing line and keeps its id and quantity. The second
  // has no key, so it becomes a new line without either.
  const picked = withPickedGoods([line], [line, rows[1] as GoodsLine]);
  expect(picked.map(({ id, goodsNumber }) => [id, goodsNumber])).toEqual([
    [3, '7'],
    [null, undefined],
  ]);
  const sent = (type: number) =>
    prePaymentBody(prepaid({ type, goods: picked }), { status: 4 }).companyOrientPaymentGoodsList;
  // The new line has no quantity yet and is sent as 0.
  expect(sent(strategy.goods).map(({ goodsNumber }) => goodsNumber)).toEqual(['7', 0]);
  expect(sent(strategy.bonus)[0]).not.toHaveProperty('goodsNumber');
});

test.each([
  ['69', '12.7', '12'],
  ['69', 'abc', ''],
  ['69', '', ''],
  ['', '12.7', '12.7'],
])('goods with barcode "%s" take %s as "%s"', (barcode, typed, kept) => {
  expect(countedGoods({ ...line, barcode }, typed).goodsNumber).toBe(kept);
});
