import { equal, exceeds, toFixed } from '@/core/numbers';
import {
  badDate,
  checkLines,
  type LineCheck,
  laterThan,
  noBatch,
  noDate,
  noPrice,
  noQuantity,
} from '../checks/checkLines';
import { type BookedRules, checkBooked } from '../checks/checkMoney';
import { lastDuplicate } from '../checks/lastDuplicate';
import type { GoodsLine } from '../lines/goodsLine';
import type { CustomerPromotion } from '../promotions/promotionTypes';
import { emptySale } from './emptySale';
import { changeSettlement, recompute, type SaleRules } from './saleChanges';
import type { SaleDocument } from './saleDocument';

/** What tells the documents apart that are written by the rules of sales orders. */
interface Ruleset {
  sums: SaleRules;
  lines: readonly LineCheck[];
  /** What makes two lines the same, where it is not goods, ties, date and gift. Adjustments may repeat goods. */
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
  sums: {
    range: 'first',
    digits: 2,
    giftDigits: 2,
    totalNumber: 'sold',
    addProNumber: 'all',
    keepsGifts: true,
    keepsLastSums: true,
    funds: { proposes: 'onDemand', clears: false, fundDigits: 2, unknownFund: 'nothing' },
  },
  lines: [
    quantity,
    { fails: noPrice('saleUnitPrice'), text: '没有填写价格' },
    ...formOfDate,
    notAfter(1),
    batch,
  ],
};

const outboundWithoutPrices: Ruleset = {
  sums: { ...outbound.sums, quantitiesOnly: true, funds: undefined },
  lines: [quantity, ...formOfDate, notAfter(1), batch],
};

const returned: Ruleset = {
  sums: { digits: 6, giftDigits: 6, totalNumber: 'sold', addProNumber: 'byHand' },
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
  sums: { ...returned.sums, digits: Number.POSITIVE_INFINITY, adjustsPrices: true },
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
  sums: {
    range: 'last',
    digits: 4,
    giftDigits: 4,
    totalNumber: 'all',
    addProNumber: 'byHand',
    funds: { proposes: 'always', clears: true, fundDigits: 6, unknownFund: 'all' },
  },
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

const document = (fields: Partial<SaleDocument>): SaleDocument => ({ ...emptySale(), ...fields });

const cut: CustomerPromotion = {
  id: 5,
  name: '满减',
  type: 1,
  ranges: [
    { id: 1, minValue: 0, maxValue: 100, promotionValue: 5 },
    { id: 2, minValue: 100, maxValue: 200, promotionValue: 15 },
    { id: 3, minValue: 150, maxValue: 300, promotionValue: 20 },
  ],
};
const gifts: CustomerPromotion = {
  id: 6,
  name: '满赠',
  type: 2,
  ranges: [{ id: 9, minValue: 1, maxValue: 1000 }],
  giftList: [{ rangeId: 9, goodsId: 3, goodsName: '杯', number: 1, unit: '个' }],
};
const underCut = { promotionId: 5, promotionType: 1 };
const underGifts = { promotionId: 6, promotionType: 2 };
const stored = bottles(2, 0, { gift: 1, giftFrom: 0 });

const sums: [string, Ruleset, Partial<SaleDocument>, SaleDocument['header']][] = [
  [
    'out-bound: the first matching range, cents, gifts apart from the sold goods',
    outbound,
    {
      sales: [bottles(3, 53.3333, underCut)],
      gifts: [bottles(4, 0, { gift: 1 })],
      promotionGifts: [stored],
      promotions: [cut],
    },
    { totalAmount: 160, fullCutAmount: 15, totalNumber: 3, addProNumber: 6 },
  ],
  [
    'out-bound without prices: quantities alone',
    outboundWithoutPrices,
    { sales: [bottles(3, 10)], header: { totalAmount: 70, fund: 12.5, fullCutAmount: 4 } },
    { totalAmount: 70, fund: 12.5, fullCutAmount: 4, totalNumber: 3 },
  ],
  [
    'return: six decimals, money as typed, what a promotion once took off',
    returned,
    {
      sales: [bottles(3, 10, { basicNumber: 36 }), bottles(1, 0.1234567)],
      header: { fund: '-1', fees: '2.50', fullCutAmount: 4 },
    },
    { totalNumber: 37, totalAmount: 30.123457, fund: '-1', fees: '2.50', fullCutAmount: 4 },
  ],
  [
    'adjustment: what the prices changed by, unrounded, without gifts',
    adjustment,
    {
      sales: [
        bottles(2, 1.0078125, { reservedNumber3: '5' }),
        bottles(4, 9, { reservedNumber3: 1, gift: 1 }),
      ],
      header: { fund: '-2' },
    },
    { totalNumber: 2, totalAmount: -7.984375, fund: '-2' },
  ],
  [
    'offline order: the last matching range, four decimals, less the returns',
    offlineOrder,
    {
      sales: [bottles(3, 53.33333, underCut)],
      returns: [bottles(1, 10, { gift: 2 })],
      promotions: [cut],
    },
    { totalAmount: 150, saleAmount: 160, fullCutAmount: 20, totalNumber: 4 },
  ],
];
test.each(sums)('%s', (_, ruleset, fields, header) => {
  expect(recompute(document(fields), ruleset.sums).header).toMatchObject(header);
});

test('an out-bound document keeps its gifts, an offline order gets those of its promotions', () => {
  const sold = document({
    sales: [bottles(1, 50, underGifts)],
    promotionGifts: [stored],
    promotions: [gifts],
  });
  expect(recompute(sold, outbound.sums).promotionGifts).toEqual([stored]);
  expect(recompute(sold, offlineOrder.sums).promotionGifts).toMatchObject([
    { goodsName: '杯', note: '满赠' },
  ]);
});

test('with the last line gone an out-bound document keeps its sums, an offline order has none', () => {
  const one = document({ sales: [bottles(2, 50)] });
  const emptied = ({ sums }: Ruleset) => recompute({ ...recompute(one, sums), sales: [] }, sums, true).header;
  expect(emptied(outbound)).toMatchObject({ totalAmount: 100, totalNumber: 2 });
  expect(emptied(offlineOrder)).toMatchObject({ totalAmount: 0, totalNumber: 0 });
});

describe('fund and fees of a prepaid out-bound document', () => {
  const account = { leftMoney: 2000, leftCost: 30, orderCostRadio: 5 };
  const sales = [bottles(100, 10)];
  const prepaid = document({ sales, account, settlement: 1, header: { fund: 7, fees: 1 } });
  test.each([
    ['follow when goods came or went', true, { fund: 970, fees: 30 }],
    ['stay while lines are only changed', false, { fund: 7, fees: 1 }],
  ])('%s', (_, demanded, money) => {
    expect(recompute(prepaid, outbound.sums, demanded).header).toMatchObject(money);
  });
  test('pay it whole once it becomes prepaid', () => {
    const open = recompute(document({ sales, account, header: { subCost: 8 } }), outbound.sums);
    expect(changeSettlement(open, 1, outbound.sums).header).toMatchObject({
      subCost: 0,
      fund: 970,
      fees: 30,
    });
  });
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
    ['return: under two promotions', returned, pair(underCut, underGifts), true],
    ['return: an emptied date is another than none', returned, pair({ produceDate: '' }, {}), false],
  ])('%s', (_, { identity }, lines, refused) => {
    expect(lastDuplicate(lines, identity)).toBe(refused ? lines[1] : undefined);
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
