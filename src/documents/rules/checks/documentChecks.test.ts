import { equal, exceeds, toFixed } from '@/core/numbers';
import type { GoodsLine } from '../lines/goodsLine';
import {
  badDate,
  checkLines,
  type LineCheck,
  laterThan,
  noBatch,
  noDate,
  noPrice,
  noQuantity,
} from './checkLines';
import {
  type BookedRules,
  checkBalance,
  checkBooked,
  checkLimits,
  type MoneyWords,
  movesTooMuch,
} from './checkMoney';
import { repeatedGoods } from './repeatedGoods';

/** What the documents test that will be written by the rules of sales orders. */
interface Ruleset {
  lines: readonly LineCheck[];
  /** What makes two lines the same, where it is not goods, ties, date and gift. */
  identity?: (line: GoodsLine) => string;
  booked?: Partial<BookedRules>;
}

const formOfDate = [
  { fails: noDate, text: '的生产日期请输入2000-01-01格式的生产日期!' },
  { fails: badDate, text: '生产日期格式不正确' },
];
const quantity = { fails: noQuantity, text: '没有填写数量' };
const batch = { fails: noBatch, text: '没有填写批次' };
const notAfter = (days: number) => ({ fails: laterThan(days), text: '的生产日期不能大于今天！' });

const outbound: Ruleset = {
  lines: [
    quantity,
    { fails: noPrice('saleUnitPrice'), text: '没有填写价格' },
    ...formOfDate,
    notAfter(1),
    batch,
  ],
};

const outboundWithoutPrices: Ruleset = {
  lines: [quantity, ...formOfDate, notAfter(1), batch],
};

const returned: Ruleset = {
  lines: [
    quantity,
    { fails: noPrice('saleUnitPrice', { emptyIsFree: true }), text: '没有填写价格' },
    ...formOfDate,
    batch,
  ],
  identity: ({ goodsId, produceDate, batch }) =>
    `${goodsId}-${produceDate ?? 'nodate'}-${batch ?? 'nobatch'}`,
  booked: { same: (before, now) => !exceeds(Math.abs(toFixed(before) - toFixed(now)), 0) },
};

const adjustment: Ruleset = {
  lines: [
    quantity,
    { fails: noPrice('saleUnitPrice', { emptyIsFree: true }), text: '没有填写现售价' },
    { fails: noPrice('reservedNumber3', { emptyIsFree: true }), text: '没有填写原售价' },
    ...formOfDate,
    batch,
  ],
  booked: {
    same: equal,
    words: (before, now) =>
      `单据已交帐,应收金额不能修改!当前应收金额为:(${now});修改前应收金额为:(${before})`,
  },
};

const offlineOrder: Ruleset = {
  lines: [
    quantity,
    { fails: noPrice('price'), text: '没有填写价格' },
    { fails: noDate, text: '的生产日期不能为空' },
    { fails: badDate, text: '格式:2022-01-01' },
    notAfter(0),
    batch,
  ],
};

let keys = 0;

/** Bottles at a price; `fields` replaces what a case is about. */
function bottles(number: number, saleUnitPrice: number, fields: Partial<GoodsLine> = {}): GoodsLine {
  keys += 1;
  const amounts = { number, basicNumber: number, saleUnitPrice, price: saleUnitPrice };
  return { key: `k${keys}`, goodsId: 7, goodsName: '溪水', gift: 0, ...amounts, ...fields };
}

describe('money of an out-bound document', () => {
  const words: MoneyWords = {
    fundOver: ({ fund, usableFund }) => `${fund}不能大于${usableFund}`,
    feesOver: ({ fees, usableFees }) => `${fees}不能超出${usableFees}`,
    prepaidUnequal: ({ fund, fees, total, deduction, cut }) =>
      `${fund}${fees}不等于${total}${deduction}${cut}，不能提交！`,
    paidOver: ({ accounts, fund, fees, total, deduction, cut, discount }) =>
      `${accounts}${fund}${fees}大于${total}${deduction}${cut}${discount}，不能提交！如果已经收款，请建立收款单对多余款项上账`,
  };
  type Money = Parameters<typeof checkLimits>[0];
  const cases: [string, Partial<Money>, string | undefined][] = [
    [
      'more fees than their share',
      { amounts: { totalAmount: 1000, fees: 60 }, account: { leftCost: 80, orderCostRadio: 5 } },
      '使用费用(60)不能大于(50)：(总金额(1000))的5%',
    ],
    [
      'more fees than there are',
      { amounts: { totalAmount: 1000, fees: 40 }, account: { leftCost: 30, orderCostRadio: 5 } },
      '使用费用(40)不能超出可用费用(30)',
    ],
    [
      'more than is due',
      {
        amounts: { totalAmount: 100, fund: 50, fees: 10 },
        account: { leftMoney: 50, leftCost: 10, orderCostRadio: 10 },
        accounts: [{ key: 'a', accountId: 1, money: '45' }],
      },
      '账户总额(45)使用资金(50)使用费用(10)大于总金额(100)-优惠金额(0)，不能提交！如果已经收款，请建立收款单对多余款项上账',
    ],
    [
      'what is shown to be due, which is a little more than the goods cost',
      { amounts: { totalAmount: 6.526 }, accounts: [{ key: 'a', accountId: 1, money: '6.53' }] },
      undefined,
    ],
  ];
  test.each(cases)('%s', (_, fields, told) => {
    const money: Money = { amounts: {}, accounts: [], account: {}, settlement: 3, ...fields };
    expect(checkLimits(money, words) ?? checkBalance(money, words)).toBe(told);
  });
});

test.each([
  ['return: all that is due', { totalAmount: 100, subCost: 10, fund: 50, fees: 20 }, 20, 0.01, false],
  ['return: more', { totalAmount: 100, subCost: 10, fund: 50, fees: 20 }, 30, 0.01, true],
  ['return: a cent more', { totalAmount: 100, subCost: 10, fund: 50, fees: 20 }, 20.01, 0.01, false],
  ['return: a discount above the total', { totalAmount: 100, subCost: 150, fund: 50 }, 0, 0.01, false],
  ['adjustment: a refund', { totalAmount: -100, subCost: -10, fund: -20, fees: -20 }, -50, undefined, false],
  ['adjustment: all that is shown to be due', { totalAmount: -87.286 }, -87.29, undefined, false],
  [
    'adjustment: a cent more',
    { totalAmount: -100, subCost: -10, fund: -20, fees: -20 },
    -50.01,
    undefined,
    true,
  ],
])('money that moves, %s', (_, amounts, money, allowed, tooMuch) => {
  expect(movesTooMuch(amounts, [{ key: 'a', money }], allowed)).toBe(tooMuch);
});

describe('lines that stop a save', () => {
  const company = { productionTime: true, batchEnable: true, today: '2026-03-10' };
  const gift = { gift: 1, price: '', saleUnitPrice: '', reservedNumber3: '' };
  const made = (produceDate: string) => bottles(1, 1, { produceDate, reservedNumber3: 1 });
  const cases: [string, Ruleset, GoodsLine, string | undefined][] = [
    ['out-bound: made tomorrow', outbound, made('2026-03-11'), undefined],
    ['out-bound: made the day after', outbound, made('2026-03-12'), '溪水的生产日期不能大于今天！'],
    ['return: made next year', returned, made('2027-01-01'), undefined],
    ['adjustment: made next year', adjustment, made('2027-01-01'), undefined],
    ['offline order: made tomorrow', offlineOrder, made('2026-03-11'), '溪水的生产日期不能大于今天！'],
    ['out-bound: month 13', outbound, made('2026-13-01'), '溪水生产日期格式不正确'],
    ['out-bound: free', outbound, bottles(1, 0, { price: 5 }), '溪水没有填写价格'],
    ['out-bound without prices: free', outboundWithoutPrices, bottles(1, 0), undefined],
    ['out-bound: a gift without a price', outbound, bottles(1, 0, gift), '溪水没有填写价格'],
    ['return: a gift without a price', returned, bottles(1, 0, gift), undefined],
    ['return: sold without a price', returned, bottles(1, 0, { ...gift, gift: 0 }), '溪水没有填写价格'],
    ['adjustment: without the old price', adjustment, bottles(1, 5), '溪水没有填写原售价'],
    [
      'adjustment: without the new price',
      adjustment,
      bottles(1, 0, { reservedNumber3: 5 }),
      '溪水没有填写现售价',
    ],
    ['adjustment: a gift without prices', adjustment, bottles(1, 0, gift), undefined],
    ['offline order: free per basic unit', offlineOrder, bottles(1, 5, { price: 0 }), '溪水没有填写价格'],
  ];
  test.each(cases)('%s', (_, { lines }, line, words) => {
    expect(checkLines([line], lines, company)).toBe(words);
  });
});

describe('the same goods twice', () => {
  const pair = (first: Partial<GoodsLine>, second: Partial<GoodsLine>) => [
    bottles(1, 1, first),
    bottles(1, 1, second),
  ];
  test.each([
    ['out-bound: in two batches', outbound, pair({ batch: 'A' }, { batch: 'B' }), true],
    ['out-bound: sold and given', outbound, pair({}, { gift: 1 }), false],
    ['return: in two batches', returned, pair({ batch: 'A' }, { batch: 'B' }), false],
    ['return: under two promotions', returned, pair({ promotionId: 5 }, { promotionId: 6 }), true],
    ['return: an emptied date is another than none', returned, pair({ produceDate: '' }, {}), false],
  ])('%s', (_, { identity }, lines, refused) => {
    expect(repeatedGoods('商品:', lines, identity)).toBe(refused ? '商品:溪水有重复,请处理!' : undefined);
  });
});

describe('a booked receivable', () => {
  const told = '已收帐的单据，应收金额：100.01不等于修改前应收金额：100';
  test.each([
    ['out-bound: a cent more', outbound, 100, 100.01, told],
    ['out-bound: less than a cent', outbound, 100, 100.004, undefined],
    ['return: a cent more', returned, 100, 100.01, undefined],
    ['return: two cents less', returned, 100.03, 100.01, told.replace(/100$/, '100.03')],
    ['adjustment: less than a cent, over a half', adjustment, 99.994, 100.003, undefined],
    [
      'adjustment: a cent more',
      adjustment,
      100,
      100.01,
      '单据已交帐,应收金额不能修改!当前应收金额为:(100.01);修改前应收金额为:(100)',
    ],
  ])('%s', (_, { booked }, before, now, words) => {
    expect(checkBooked({ totalAmount: before }, { totalAmount: now }, booked)).toBe(words);
  });
});
