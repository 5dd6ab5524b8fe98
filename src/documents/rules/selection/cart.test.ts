import {
  addToCart,
  type CartGoods,
  canStepDown,
  cartAmount,
  cartCount,
  isSameGoods,
  oneStepLess,
  oneStepMore,
} from './cart';

const milk: CartGoods = { goodsId: 7, id: 70, step: 6 };

test.each<[string, CartGoods, boolean]>([
  ['the same row', milk, true],
  ['a list without ids', { goodsId: 7 }, true],
  ['another production date', { ...milk, produceDate: '2026-01-01' }, false],
  ['another promotion', { ...milk, promotionId: 5 }, false],
  ['null where the other row has nothing', { ...milk, batch: null }, true],
  ['another record of the goods', { ...milk, id: 71 }, false],
])('%s', (_, row, same) => expect(isSameGoods(milk, row)).toBe(same));

test('a goods starts at its step and comes into the cart once', () => {
  const cart = addToCart<CartGoods>([], milk) ?? [];
  expect(cart).toEqual([{ ...milk, basicNumber: 6 }]);
  expect(addToCart(cart, milk)).toBeUndefined();
  expect(addToCart(cart, { ...milk, produceDate: '2026-01-01' })).toHaveLength(2);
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
  const cart = [2, 3, '-'].map((basicNumber, id) => ({ id, price: 0.004, basicNumber }));
  expect(cartCount(cart)).toBe(5);
  expect(cartAmount(cart)).toBe(0.02);
  expect(cartAmount(cart.map((line) => ({ ...line, basicNumber: 1 })))).toBe(0);
});
