import { cut, underCut } from '../../testing';
import type { SaleLine } from '../lines/goodsLine';
import { applyPromotions } from './applyPromotions';
import type { CustomerPromotion } from './promotionTypes';

const sold = (amounts: number[], ties: Partial<SaleLine>): SaleLine[] =>
  amounts.map((amount) => ({ goodsId: 7, goodsName: '水', number: 1, saleUnitPrice: amount, ...ties }));

const range = (id: number, minValue: number, maxValue: number, promotionValue?: number) => ({
  id,
  minValue,
  maxValue,
  promotionValue,
});

test.each([
  ['a sum at a range’s end is past it', [100], 'last', 15],
  ['just below it', [99.99], 'last', 5],
  ['a sum of parts counts like the whole', [33.3, 33.3, 33.4], 'last', 15],
  ['of two matching ranges the later', [160], 'last', 20],
  ['or the earlier, as the document has it', [160], 'first', 15],
  ['past all ranges', [300], 'last', 0],
  ['nothing sold matches no range, not even one from 0', [0], 'last', 0],
] as const)('%s', (_, amounts, choice, expected) => {
  expect(applyPromotions(sold([...amounts], underCut), [cut], choice).cut).toBe(expected);
});

test('a line counts for the promotion it is sold under and for no other', () => {
  const lines = [
    ...sold([120], underCut),
    ...sold([500], {}),
    ...sold([500], { promotionId: 6, promotionType: 1 }),
  ];
  expect(applyPromotions(lines, [cut]).cut).toBe(15);
});

test.each([
  ['money covers its lines up to what is left of it', 1, 50, 80, 50],
  ['and no more than they cost', 1, 50, 30, 30],
  ['goods kept in advance are paid for whole', 2, 0, 80, 80],
])('pre-payment: %s', (_, orientType, orientMoney, amount, deduction) => {
  const prepaid: CustomerPromotion = { id: 9, name: '预存', type: 4, orientType, orientId: 3, orientMoney };
  const lines = sold([amount], { promotionId: 9, promotionType: 4, orientId: 3 });
  expect(applyPromotions(lines, [prepaid])).toEqual({ cut: 0, deduction, gifts: [] });
});

describe('gifts', () => {
  const units = [
    { unitName: '瓶', value: 1 },
    { unitName: '箱', value: 12 },
  ];
  const cola = { goodsId: 1, goodsName: '可乐', rangeId: 2, number: 2, unit: '箱', gus: units };
  const cup = { goodsId: 2, goodsName: '杯', rangeId: 2, number: 3, unit: '个' };
  const other = { goodsId: 3, goodsName: '伞', rangeId: 1, number: 1, unit: '把' };
  const promotion: CustomerPromotion = {
    id: 5,
    name: '夏季满赠',
    type: 2,
    ranges: [range(1, 50, 100), range(2, 100, 1000)],
    giftList: [cola, cup, other],
  };
  const given = (amount: number) =>
    applyPromotions(sold([amount], { promotionId: 5, promotionType: 2 }), [promotion]).gifts;

  test('of the reached range, counted in basic units and free', () => {
    expect(given(100)).toEqual([
      expect.objectContaining({
        goodsName: '可乐',
        basicNumber: 24,
        number: 24,
        saleUnit: '瓶',
        saleUnitNumber: 24,
        numberStr: '2箱',
        note: '夏季满赠',
        price: 0,
        saleUnitPrice: 0,
        gift: 1,
        giftFrom: 0,
      }),
      expect.objectContaining({
        goodsName: '杯',
        basicNumber: 3,
        saleUnit: '个',
        gus: [{ unitName: '个', value: 1 }],
      }),
    ]);
  });

  test('vanish below the threshold', () => {
    expect(given(49.99)).toEqual([]);
  });
});
