import type { GoodsLine } from '@/documents/rules';
import { auditAmount, expenseType } from './customerExpense';
import {
  applicationBody,
  applicationProblems,
  type ExpenseApplication,
  newApplication,
  withChosen,
} from './expenseApplication';

const today = '2026-05-20';
const picture = { url: '/a.png', fileName: 'a', suffix: 'png' };
const goods = { id: 70, goodsId: 7, goodsName: '奶', unit: '盒', number: '3', money: '1.1' };
const form = (type: number, fields: Partial<ExpenseApplication> = {}): ExpenseApplication => ({
  ...newApplication(today, { customerId: 4, customerName: '阿娟' }),
  activityName: '店庆',
  applyMoney: '200',
  goods: [goods],
  receipt: [picture],
  voucher: [picture],
  subType: 1,
  expectedSales: '0',
  ratio: '15',
  lowestSales: '3000',
  type,
  ...fields,
});
const { promotion, storeEntry, rebate, other } = expenseType;

test.each<[number, Partial<ExpenseApplication>, string | undefined]>([
  [promotion, {}, undefined],
  [promotion, { customerId: undefined, activityName: '' }, '客户名称必填，请选择!'],
  [promotion, { applyMoney: '0' }, '费用金额必填，请填写！'],
  [promotion, { subType: undefined, expectedSales: '' }, '促销费用类型必填，请选择！'],
  [promotion, { expectedSales: '-' }, '预估销售额必填，请填写！'],
  [promotion, { goods: [], endDate: '2026-05-19' }, '促销商品必填，请选择！'],
  [promotion, { endDate: '2026-05-19' }, '结束日期不能小于开始日期，请选择！'],
  [storeEntry, { endDate: '2026-05-19', ratio: '' }, undefined],
  [storeEntry, { applyMoney: 'abc', receipt: [] }, '费用金额必填，请填写！'],
  [storeEntry, { receipt: [], voucher: [] }, '收货单必填，请上传！'],
  [storeEntry, { voucher: [] }, '扣款凭证必填，请上传！'],
  [rebate, { applyMoney: '', goods: [] }, undefined],
  [rebate, { ratio: '0' }, undefined],
  [rebate, { ratio: '1.5' }, '返利比例为正整数，请填写！'],
  [rebate, { ratio: ' ' }, '返利比例为正整数，请填写！'],
  [other, { goods: [], receipt: [], ratio: '' }, undefined],
  [other, { activityName: '' }, '活动名称必填，请填写!'],
])('application of type %i with %j', (type, fields, words) => {
  expect(applicationProblems(form(type, fields))[0]?.text).toBe(words);
});

const every = { customerId: 4, customerName: '阿娟', activityName: '店庆', note: '' };
const shownGoods = { id: 70, goodsId: 7, goodsName: '奶', unit: '盒' };
const dates = { startDate: today, endDate: today };

test.each<[string, ExpenseApplication, object]>([
  [
    'goods near their date',
    form(promotion),
    {
      ...every,
      ...dates,
      type: 2,
      subType: 1,
      applyMoney: '200',
      salesMoney: '0',
      costGoodsVoList: [{ ...shownGoods, number: '3', money: '1.1', total: 3.3 }],
    },
  ],
  [
    'staff for a promotion',
    form(promotion, { subType: 3 }),
    {
      ...every,
      ...dates,
      type: 2,
      subType: 3,
      applyMoney: '200',
      salesMoney: '0',
      costGoodsVoList: [{ ...shownGoods, number: null, money: null, total: null }],
    },
  ],
  [
    'store entry without a store',
    form(storeEntry),
    {
      ...every,
      type: 3,
      applyMoney: '200',
      startDate: today,
      shopId: '',
      shopName: '',
      receiptList: [picture],
      voucherList: [picture],
      costGoodsVoList: [shownGoods],
    },
  ],
  ['rebate', form(rebate), { ...every, ...dates, type: 4, ratio: '15', rebateProduct: '', salesMoney: 3000 }],
  ['other', form(other), { ...every, type: 5, applyMoney: '200' }],
])('%s sends what belongs to its type alone', (_, application, body) => {
  expect(applicationBody(application)).toEqual(body);
});

test('goods that stay chosen keep what was typed', () => {
  const chosen = [
    { ...goods, number: 0 },
    { id: 80, goodsId: 8, goodsName: '水' },
  ] as GoodsLine[];
  expect(withChosen([goods], chosen).map(({ goodsId, number }) => [goodsId, number])).toEqual([
    [7, '3'],
    [8, 0],
  ]);
});

test.each([
  ['', null],
  ['12.5', 12.5],
  ['-', Number.NaN],
])('an audit amount of "%s" is %p', (typed, amount) => {
  expect(auditAmount(typed)).toBe(amount);
});
