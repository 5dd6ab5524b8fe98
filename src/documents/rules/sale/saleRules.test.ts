import type { GoodsLine } from '../lines/goodsLine';
import type { CustomerPromotion } from '../promotions/promotionTypes';
import { emptySale } from './emptySale';
import { changeSettlement, recompute, type SaleRules } from './saleChanges';
import type { SaleDocument } from './saleDocument';

// The documents that will be written by the rules of sales orders.

const outbound: SaleRules = {
  range: 'first',
  digits: 2,
  giftDigits: 2,
  totalNumber: 'sold',
  addProNumber: 'all',
  keepsGifts: true,
  keepsLastSums: true,
  funds: { proposes: 'onDemand', clears: false, fundDigits: 2, keptDigits: 2, unknownFund: 'nothing' },
};
const outboundWithoutPrices: SaleRules = { ...outbound, quantitiesOnly: true, funds: undefined };
const returned: SaleRules = { digits: 6, giftDigits: 6, totalNumber: 'sold', addProNumber: 'byHand' };
const adjustment: SaleRules = { ...returned, digits: Number.POSITIVE_INFINITY, adjustsPrices: true };
const offlineOrder: SaleRules = {
  range: 'last',
  digits: 4,
  giftDigits: 4,
  totalNumber: 'all',
  addProNumber: 'byHand',
  funds: { proposes: 'always', clears: true, fundDigits: 6, keptDigits: 6, unknownFund: 'all' },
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

const sums: [string, SaleRules, Partial<SaleDocument>, SaleDocument['header']][] = [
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
test.each(sums)('%s', (_, rules, fields, header) => {
  expect(recompute(document(fields), rules).header).toMatchObject(header);
});

test('an out-bound document keeps its gifts, an offline order gets those of its promotions', () => {
  const sold = document({
    sales: [bottles(1, 50, underGifts)],
    promotionGifts: [stored],
    promotions: [gifts],
  });
  expect(recompute(sold, outbound).promotionGifts).toEqual([stored]);
  expect(recompute(sold, offlineOrder).promotionGifts).toMatchObject([{ goodsName: '杯', note: '满赠' }]);
});

test('with the last line gone an out-bound document keeps its sums, an offline order has none', () => {
  const one = document({ sales: [bottles(2, 50)] });
  const emptied = (rules: SaleRules) =>
    recompute({ ...recompute(one, rules), sales: [] }, rules, true).header;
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
    expect(recompute(prepaid, outbound, demanded).header).toMatchObject(money);
  });
  test('pay it whole once it becomes prepaid', () => {
    const open = recompute(document({ sales, account, header: { subCost: 8 } }), outbound);
    expect(changeSettlement(open, 1, outbound).header).toMatchObject({
      subCost: 0,
      fund: 970,
      fees: 30,
    });
  });
  test('in an order’s thousandths come to cents with the sums', () => {
    const header = { fund: 703.706, fees: 37.03 };
    const ordered = document({ sales: [bottles(1, 740.736)], account, settlement: 1, header });
    expect(recompute(ordered, outbound).header).toMatchObject({
      totalAmount: 740.74,
      fund: 703.71,
      fees: 37.03,
    });
  });
});
