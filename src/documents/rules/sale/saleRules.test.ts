import { cut, underCut } from '../../testing';
import type { SaleLine } from '../lines/goodsLine';
import type { CustomerPromotion } from '../promotions/promotionTypes';
import { newOrderTotals } from './newOrder';
import { emptySale, type SaleDocument } from './saleDocument';
import { fromWireLine } from './wireLine';

let keys = 0;

/** Bottles at a price; `fields` replaces what a case is about. */
function bottles(number: number, saleUnitPrice: number, fields: Partial<SaleLine> = {}): SaleLine {
  keys += 1;
  const amounts = { number, basicNumber: number, saleUnitPrice, price: saleUnitPrice };
  return { key: `k${keys}`, goodsId: 7, goodsName: '溪水', gift: 0, ...amounts, ...fields };
}

const document = (fields: Partial<SaleDocument>): SaleDocument => ({ ...emptySale(), ...fields });

const gifts: CustomerPromotion = {
  id: 6,
  name: '满赠',
  type: 2,
  ranges: [{ id: 9, minValue: 1, maxValue: 1000 }],
  giftList: [{ rangeId: 9, goodsId: 3, goodsName: '杯', number: 1, unit: '个' }],
};
const underGifts = { promotionId: 6, promotionType: 2 };

test('an offline order adds up with the last matching range and four decimals, less the returns', () => {
  const sold = document({
    sales: [bottles(3, 53.33333, underCut)],
    returns: [bottles(1, 10, { gift: 2 })],
    promotions: [cut],
  });
  expect(newOrderTotals.total(sold).header).toMatchObject({
    totalAmount: 150,
    saleAmount: 160,
    fullCutAmount: 20,
    totalNumber: 4,
  });
});

test('an offline order gets the gifts of its promotions', () => {
  const sold = document({ sales: [bottles(1, 50, underGifts)], promotions: [gifts] });
  expect(newOrderTotals.total(sold).promotionGifts).toMatchObject([{ goodsName: '杯', note: '满赠' }]);
});

test('a stored line without a unit or a price keeps its count and costs nothing', () => {
  const counts = { unit: '瓶', basicUnit: null, basicNumber: 4, number: 4, reservedNumber5: null };
  const gus = [{ unitName: '瓶', value: 1, unitPrice: 3 }];
  const stored = { goodsId: 7, goodsName: '溪水', gift: 1, gus, ...counts };
  expect(fromWireLine(stored)).toMatchObject({ saleUnit: '瓶', basicNumber: 4, number: 4, saleUnitPrice: 0 });
});
