import {
  addToBasket,
  type BasketGoods,
  basketAmount,
  basketCount,
  canStepDown,
  isSameGoods,
  oneStepLess,
  oneStepMore,
} from './basket';

const milk: BasketGoods = { goodsId: 7, id: 70, step: 6 };

test.each<[string, BasketGoods, boolean]>([
  ['the same row', milk, true],
  ['a list without ids', { goodsId: 7 }, true],
  ['another production date', { ...milk, produceDate: '2026-01-01' }, false],
  ['another promotion', { ...milk, promotionId: 5 }, false],
  ['null where the other row has nothing', { ...milk, batch: null }, true],
  ['another record of the goods', { ...milk, id: 71 }, false],
])('%s', (_, row, same) => expect(isSameGoods(milk, row)).toBe(same));

test('a goods starts at its step and comes into the basket once', () => {
  const basket = addToBasket<BasketGoods>([], milk) ?? [];
  expect(basket).toEqual([{ ...milk, basicNumber: 6 }]);
  expect(addToBasket(basket, milk)).toBeUndefined();
  expect(addToBasket(basket, { ...milk, produceDate: '2026-01-01' })).toHaveLength(2);
});

test.each<[number | string, boolean, number | string, number]>([
  [6, false, 12, 6],
  ['15', true, 21, 9],
  [9, true, 15, 6],
  ['', false, 6, 6],
  ['-', true, '-', 6],
  [6.1, true, 12.1, 6],
])('quantity %p: can go down %p, one step more is %p, one less %p', (basicNumber, can, more, less) => {
  const line = { ...milk, basicNumber };
  expect(canStepDown(line)).toBe(can);
  expect(oneStepMore(line).basicNumber).toBe(more);
  expect(oneStepLess(line).basicNumber).toBe(less);
});

test('what is no number counts nothing, and each line is rounded by itself', () => {
  const basket = [2, 3, '-'].map((basicNumber, id) => ({ id, price: 0.004, basicNumber }));
  expect(basketCount(basket)).toBe(5);
  expect(basketAmount(basket)).toBe(0.02);
  expect(basketAmount(basket.map((line) => ({ ...line, basicNumber: 1 })))).toBe(0);
});
