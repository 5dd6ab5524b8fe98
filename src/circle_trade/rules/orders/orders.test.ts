import type { CustomerPromotion, GoodsLine } from '@/documents/rules';
import { plainCompany } from '@/documents/testing';
import type { Coupon } from '../coupon';
import type { CircleOrder, StoredCircleOrder } from './circleOrder';
import { orderBody } from './orderBody';
import { couponDiscount, payableOf, usedCoupon, withChosenCoupon, withUsableCoupons } from './orderCoupon';
import { countedAs, countedEven, lineIn, openedLine } from './orderLines';
import { orderProblem } from './orderProblem';
import { circleOrderTotals } from './orderTotals';
import { isChanged, openedOrder } from './storedOrder';

const gus = [
  { unitName: '瓶', value: 1, unitPrice: 2 },
  { unitName: '箱', value: 12, unitPrice: 20 },
];
const boxes = (count: number, ties: Partial<GoodsLine> = {}): GoodsLine => ({
  id: 70,
  goodsId: 1,
  goodsName: '溪水',
  unit: '瓶',
  gus,
  basicUnit: '箱',
  basicNumber: count * 12,
  number: count,
  reservedNumber5: 20,
  ...ties,
});

const promotions: CustomerPromotion[] = [
  { id: 5, name: '满减', type: 1, ranges: [{ id: 1, minValue: 100, maxValue: 900, promotionValue: 15 }] },
  {
    id: 6,
    name: '满赠',
    type: 2,
    ranges: [{ id: 2, minValue: 100, maxValue: 900 }],
    giftList: [{ rangeId: 2, goodsId: 9, goodsName: '茶', number: 2, unit: '箱', gus }],
  },
];
const limits = { leftMoney: 1000, leftCost: 3, orderCostRadio: 10 };

const stored = (fields: Partial<StoredCircleOrder> = {}): StoredCircleOrder => ({
  id: 3,
  code: 'BH3',
  status: 0,
  settlement: 2,
  goodsList: [boxes(5, { promotionId: 5, promotionType: 1 })],
  ...fields,
});
const opened = (fields?: Partial<StoredCircleOrder>, known: Partial<CircleOrder> = { promotions, limits }) =>
  circleOrderTotals(openedOrder(known, stored(fields)));

test('a draft follows the promotions of today and keeps its fund, a completed order keeps its sums', () => {
  const kept = opened({ totalAmount: 100, fullCutAmount: 8, fund: 92 });
  expect(kept.header).toMatchObject({ totalAmount: 100, fullCutAmount: 15, fund: 92, fees: 0 });
  const done = opened({ status: 2, totalAmount: 70, fullCutAmount: 8 });
  expect(done.header).toMatchObject({ totalAmount: 70, fullCutAmount: 8 });
});

test('nothing that promotions gave is taken back before they are known, and goods that went are remembered', () => {
  const early = circleOrderTotals({ ...opened({ fullCutAmount: 8, fund: 50 }, {}), sales: [] }, true);
  expect(early.header).toMatchObject({ totalAmount: 0, fullCutAmount: 8, fund: 50 });
  const refilled = { ...early, sales: [boxes(5)].map(openedLine), promotions: [], limits };
  expect(circleOrderTotals(refilled).header).toMatchObject({ fullCutAmount: 0, fund: 97, fees: 3 });
});

test('gifts of a promotion come in its unit, keep their stored id and leave those of the salesman alone', () => {
  const gift = { gift: 1, goodsId: 9, goodsName: '茶', reservedNumber5: 0 };
  const order = opened({
    goodsList: [
      boxes(2, { ...gift, id: 71, giftFrom: 0 }),
      boxes(1, { ...gift, id: 72, giftFrom: 1 }),
      boxes(5, { promotionId: 6, promotionType: 2 }),
    ],
  });
  const counts = (text: string, before: typeof order) =>
    circleOrderTotals({ ...before, sales: before.sales.map((line) => countedAs(line, text)) });
  const fewer = counts('', order);
  expect([fewer.promotionGifts, fewer.gifts.length]).toEqual([[], 1]);
  const changed = counts('7', fewer);
  const sent = orderBody(changed, 2000, 0).saleBusinessItemVoList;
  expect(sent.map(({ id, basicUnit, number, basicNumber }) => [id, number, basicUnit, basicNumber])).toEqual([
    [71, 2, '箱', 24],
    [72, 1, '箱', 12],
    [70, 7, '箱', 84],
  ]);
});

test.each<[string, Partial<GoodsLine>, object]>([
  [
    'pieces past a box',
    { basicUnit: '瓶', basicNumber: 30, reservedNumber5: 2 },
    { saleUnitNumber: 30, price: 2 },
  ],
  [
    'a box and a half, as salesmen sell them',
    { basicNumber: 18, number: 1.5 },
    { saleUnitNumber: 1.5, basicNumber: 18, numberStr: '1.5箱' },
  ],
  [
    'a count that was stored rounded',
    { basicNumber: 7, number: 0.58 },
    { saleUnitNumber: 0.58, number: 0.58 },
  ],
  [
    'a box that held more when it was ordered',
    { basicNumber: 150 },
    { saleUnitNumber: 5, saleUnitPrice: 20, price: 0.6667 },
  ],
  ['a unit that the goods has lost', { gus: gus.slice(0, 1) }, { saleUnitNumber: 5, saleUnit: '箱' }],
  [
    'no unit at all',
    { gus: null, number: undefined, basicNumber: 7, price: 1.6 },
    { saleUnit: '瓶', saleUnitNumber: 7, saleUnitPrice: 1.6, price: 1.6 },
  ],
])('a stored line: %s', (_, fields, line) => {
  expect(openedLine(boxes(5, fields))).toMatchObject(line);
});

test('a count is whole and stays in another unit, half a box is as many pieces there', () => {
  const line = countedAs(openedLine(boxes(5)), '2.7');
  expect(line).toMatchObject({ saleUnitNumber: 2, basicNumber: 24, numberStr: '2箱' });
  expect(lineIn(line, '瓶')).toMatchObject({ saleUnitNumber: 2, basicNumber: 2, saleUnitPrice: 2 });
  const half = openedLine(boxes(0.5));
  expect(lineIn(half, '瓶')).toMatchObject({ saleUnitNumber: 6, basicNumber: 6, numberStr: '6瓶' });
});

test('scanned boxes and pieces add up to pieces, more boxes keep the price that was agreed for them', () => {
  const agreed = openedLine(boxes(1, { reservedNumber5: 18 }));
  const scanned = lineIn(countedAs(openedLine(boxes(1)), '1'), '箱');
  expect(countedEven({ ...scanned, basicNumber: 24 }, agreed)).toMatchObject({
    saleUnitNumber: 2,
    saleUnitPrice: 18,
    price: 1.5,
  });
  expect(countedEven({ ...scanned, basicNumber: 15 }, agreed)).toMatchObject({
    saleUnitNumber: 15,
    saleUnitPrice: 2,
  });
});

const coupon = (id: number, discountMoney: number, minMoney = 0): Coupon => ({
  id,
  couponBatchId: id,
  supplierOnlineId: 2000,
  discountMoney,
  minMoney,
  startDate: '2026-01-01',
  endDate: '2026-12-31',
});

test('an order takes the first of the largest coupons, its stored one before all, and none that it is too small for', () => {
  const order = opened();
  const usable = [coupon(1, 5), coupon(2, 8), coupon(3, 8)];
  expect(withUsableCoupons(order, usable).coupon?.id).toBe(2);
  expect(withUsableCoupons(order, [coupon(1, 0)]).coupon).toBeUndefined();
  expect(withUsableCoupons({ ...order, declined: true }, usable).coupon).toBeUndefined();
  expect(withUsableCoupons(opened({ status: 1 }), usable)).toMatchObject({ coupon: undefined, usable: [] });
  const own = opened({ couponList: [coupon(9, 6, 80)] });
  expect(withUsableCoupons({ ...own, coupon: undefined, declined: true }, usable).coupon?.id).toBe(9);
  const small = circleOrderTotals({ ...own, sales: own.sales.map((line) => countedAs(line, '1')) });
  expect([payableOf(small), usedCoupon(small)]).toEqual([20, undefined]);
  expect(withUsableCoupons(small, usable).coupon?.id).toBe(2);
  // Its buyer could not take off one that was spent elsewhere.
  const prepaid = opened({ settlement: 1, couponList: [coupon(9, 6)] });
  expect(withUsableCoupons(prepaid, [coupon(9, 6)]).coupon?.id).toBe(9);
  expect(withUsableCoupons(prepaid, []).coupon).toBeUndefined();
});

test('a choice of the buyer outlasts late answers, as long as he leaves the goods and the order reaches the coupon', () => {
  const [small, large] = [coupon(1, 5, 50), coupon(2, 20, 90)];
  const order = withUsableCoupons(opened({ couponList: [large] }, { limits }), [small, large]);
  const asked = (chosen: CircleOrder, usable = [small, large]) =>
    withUsableCoupons(circleOrderTotals(chosen), usable).coupon;
  const late = { ...order, promotions };
  expect(asked(withChosenCoupon(late, small))).toBe(small);
  expect(asked(withChosenCoupon(late))).toBeUndefined();
  // The full cut leaves 85 to pay.
  expect(asked(withChosenCoupon(late, large), [small])).toBe(small);
  const more = { ...withChosenCoupon(late), sales: order.sales.map((line) => countedAs(line, '6')) };
  expect(asked(more)).toBe(large);
});

test('cuts and coupons take off at most what there is to pay', () => {
  const always = {
    id: 5,
    name: '立减',
    type: 1,
    ranges: [{ id: 1, minValue: 0, maxValue: 900, promotionValue: 30 }],
  };
  const cheap = (saleUnits: number) =>
    opened(
      { goodsList: [boxes(saleUnits, { promotionId: 5, promotionType: 1 })] },
      { promotions: [always], limits },
    );
  const free = withUsableCoupons(cheap(1), [coupon(1, 5)]);
  expect([free.header.fullCutAmount, payableOf(free), usedCoupon(free)]).toEqual([20, 0, undefined]);
  expect(orderProblem(free, 1, plainCompany)).toBeUndefined();
  const covered = withUsableCoupons(cheap(2), [coupon(1, 25)]);
  expect([payableOf(covered), couponDiscount(covered)]).toEqual([10, 10]);
  expect(orderProblem(covered, 1, plainCompany)).toBeUndefined();
  expect(orderBody(covered, 2000, 1)).toMatchObject({ fullCutAmount: 30, couponIds: [1] });
});

test('a coupon that the buyer chose is a change, the one that the order took by itself is none', () => {
  const order = withUsableCoupons(opened(), [coupon(1, 5), coupon(2, 8)]);
  expect(isChanged(order)).toBe(false);
  expect(isChanged(withChosenCoupon(order, coupon(1, 5)))).toBe(true);
  const own = opened({ couponList: [coupon(9, 6)] });
  expect(isChanged(withChosenCoupon(own))).toBe(true);
});

const most = '使用资金+使用费用不能大于应付金额，不能保存！';

test.each<[string, Partial<StoredCircleOrder>, string | undefined]>([
  ['all of it paid', { fund: 82, fees: 3 }, undefined],
  ['two cents too much', { fund: 82.02, fees: 3 }, most],
  ['a coupon leaves less to pay', { fund: 85, couponList: [coupon(1, 5)] }, most],
  ['less than nothing', { fund: '-1', fees: 80 }, '使用资金不能小于0!'],
  ['more than there is', { fund: 1000.02 }, '使用资金不能超出可用资金!'],
  ['fees past their balance', { fees: 3.02 }, '使用费用不能超出可用费用！'],
  ['paid ahead, but for a cent', { settlement: 1, fund: 81.99, fees: 3 }, undefined],
  [
    'paid ahead, but for two',
    { settlement: 1, fund: 81.98, fees: 3 },
    '使用资金+使用费用不等于应付金额，不能保存！',
  ],
])('completing an order of 85: %s', (_, fields, problem) => {
  const order = opened(fields);
  expect(orderProblem(order, 1, plainCompany)?.text).toBe(problem);
  expect(orderProblem(order, 0, plainCompany)).toBeUndefined();
});

test('money that does not fit is told the sum that would, and the last line without a quantity speaks for drafts too', () => {
  const order = opened({ fund: 85, fees: 3, couponList: [coupon(1, 5)] });
  expect(orderProblem(order, 1, plainCompany)).toEqual({
    field: 'fund',
    text: most,
    mark: `${most}\n应付金额-使用费用：77`,
  });
  const rich = { ...opened({ fees: 9 }), limits: { ...limits, leftCost: 500 } };
  expect(orderProblem(rich, 1, plainCompany)).toEqual({
    field: 'fees',
    text: '使用费用不能超出(应收金额-优惠金额)的10%',
    mark: '使用费用不能超出(应收金额-优惠金额)的10%：8.5',
  });
  const sales = ['甲', '乙'].map((goodsName) => countedAs(openedLine(boxes(1, { goodsName })), ''));
  expect(orderProblem({ ...order, sales }, 0, plainCompany)).toEqual({ text: '乙没有填写数量' });
});
