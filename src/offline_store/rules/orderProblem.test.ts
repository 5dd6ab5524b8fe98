import { type GivenOrder, orderProblem } from './orderProblem';

const line = (price: number | null, basicNumber: number, gift = 0, more = {}) => ({
  price,
  basicNumber,
  gift,
  ...more,
});
const account = (money: number, accountId = 1) => ({ money, accountId });
const [sold, returned, given] = [line(10, 10), line(10, 13, 2), line(null, 1, 1)];
/** One case of 12 for 100: a bottle is 8.3333. */
const box = line(8.3333, 12, 0, { number: 1, reservedNumber5: 100 });

test.each<[string, GivenOrder, string | undefined]>([
  ['a price of 0 is a price', { itemVoList: [line(0, 1)] }, undefined],
  ['no price is none', { itemVoList: [line(null, 1)] }, '产品必须有价格和数量!'],
  ['gifts need no price', { itemVoList: [sold, given] }, undefined],
  [
    'prepaid with a return',
    { settlement: 1, itemVoList: [sold, returned] },
    '先款后货时，不能同时进行退货！',
  ],
  ['prepaid gifts alone', { settlement: 1, itemVoList: [given] }, undefined],
  ['gifts alone', { settlement: 2, itemVoList: [given] }, '没有销售单时，不能有赠品！'],
  ['discount as high as the amount', { subCost: '100', itemVoList: [sold] }, undefined],
  [
    'discount above it',
    { subCost: 100.0002, itemVoList: [sold] },
    '销售额大于等于退货额时，优惠额不能大于销售额与退货额之差！',
  ],
  ['a whole case as a discount', { subCost: 100, itemVoList: [box] }, undefined],
  ['a whole case that was bought by the bottle', { subCost: 100, itemVoList: [line(8.3333, 12)] }, undefined],
  [
    'an empty account row',
    { itemVoList: [sold], businessAccountList: [account(0)] },
    '销账户收款金额不能为空！',
  ],
  [
    'money without an account',
    { itemVoList: [sold], businessAccountList: [account(5, 0)] },
    '销账户收款金额不能为空！',
  ],
  ['money paid back', { itemVoList: [sold, returned], businessAccountList: [account(-10)] }, undefined],
  [
    'money taken for returns',
    { itemVoList: [sold, returned], businessAccountList: [account(10)] },
    '销售总额小于等于退货总额，账户收款金额不能大于0！',
  ],
  [
    'a fund used for returns',
    { fund: 5, itemVoList: [sold, returned] },
    '销售小于等于退货总额，不能使用资金！',
  ],
  ['a negative fund', { fund: -1, itemVoList: [sold] }, '销售总额大于退货总额，使用资金不能小于0！'],
])('%s', (_, order, words) => {
  expect(orderProblem({ settlement: 2, ...order }, '销售')).toBe(words);
});
