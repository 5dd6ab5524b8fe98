import { cartLineOf, cartSoldIn, countCart } from './cartLine';

const gus = [
  { unitName: '个', value: 1, unitPrice: 2 },
  { unitName: '箱', value: 12, unitPrice: 20 },
];
const goods = { goodsId: 1, goodsName: '酱油', unit: '个', gus };

test('a cart line starts at the step and is counted in its unit', () => {
  const line = cartLineOf({ ...goods, step: 6, price: 2, url: 'x' }, 9);
  expect(line).toMatchObject({ saleUnitNumber: 6, numberStr: '6个', supplierId: 9, gift: -1 });
  expect(line).not.toHaveProperty('url');
  const two = cartSoldIn(countCart(line, '2.8'), '箱');
  expect(two).toMatchObject({ saleUnitNumber: 2, number: 24, numberStr: '2箱', saleUnitPrice: 20 });
  expect(countCart(line, '')).toMatchObject({ saleUnitNumber: '', number: 0 });
});
