import { priceChange, sumLines } from '../amounts/sumLines';
import type { SaleLine } from '../lines/goodsLine';
import type { CustomerPromotion } from '../promotions/promotionTypes';
import { emptySale } from './emptySale';
import { newOrderTotals } from './newOrder';
import type { SaleDocument } from './saleDocument';
import type { SaleTotals } from './saleFunds';
import { rounded, saleSums, withHeader } from './saleSums';

// The documents that will be written by the rules of sales orders.

const returned: SaleTotals['total'] = (document) => {
  const { quantity, amount } = saleSums(document).sales;
  return withHeader(document, rounded({ totalNumber: quantity, totalAmount: amount }, 6));
};
const adjustment: SaleTotals['total'] = (document) => {
  const paid = document.sales.filter(({ gift }) => gift !== 1);
  const { quantity, amount } = sumLines(paid, priceChange);
  return withHeader(document, { totalNumber: quantity, totalAmount: amount });
};

let keys = 0;

/** Bottles at a price; `fields` replaces what a case is about. */
function bottles(number: number, saleUnitPrice: number, fields: Partial<SaleLine> = {}): SaleLine {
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

const sums: [string, SaleTotals['total'], Partial<SaleDocument>, SaleDocument['header']][] = [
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
    newOrderTotals.total,
    {
      sales: [bottles(3, 53.33333, underCut)],
      returns: [bottles(1, 10, { gift: 2 })],
      promotions: [cut],
    },
    { totalAmount: 150, saleAmount: 160, fullCutAmount: 20, totalNumber: 4 },
  ],
];
test.each(sums)('%s', (_, total, fields, header) => {
  expect(total(document(fields)).header).toMatchObject(header);
});

test('an offline order gets the gifts of its promotions', () => {
  const sold = document({ sales: [bottles(1, 50, underGifts)], promotions: [gifts] });
  expect(newOrderTotals.total(sold).promotionGifts).toMatchObject([{ goodsName: '杯', note: '满赠' }]);
});
