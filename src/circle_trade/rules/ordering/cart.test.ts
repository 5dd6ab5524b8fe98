import { cartLineOf, cartSoldIn, countCart } from '@/documents/rules';
import { cartTotals, newCartLine, readCart, scannedIntoCart, withLine } from './cart';

const gus = [
  { unitName: '个', value: 1, unitPrice: 2 },
  { unitName: '箱', value: 12, unitPrice: 20 },
];
const goods = { goodsId: 1, goodsName: '酱油', unit: '个', gus };

test.each([
  ['pieces past a box', { saleUnit: '个', saleUnitNumber: 30 }, { saleUnitNumber: 30, number: 30, price: 2 }],
  [
    'boxes',
    { saleUnit: '箱', saleUnitNumber: 24 },
    { saleUnitNumber: 2, number: 24, numberStr: '2箱', saleUnitPrice: 20, price: 1.6667 },
  ],
  ['no unit named', { saleUnitNumber: '6' }, { saleUnit: '个', saleUnitNumber: 6, saleUnitPrice: 2 }],
  [
    'a box and a half, which no buyer can type',
    { saleUnit: '箱', saleUnitNumber: 18 },
    { saleUnit: '个', saleUnitNumber: 18, number: 18, saleUnitPrice: 2 },
  ],
  [
    'a unit that the goods no longer has',
    { saleUnit: '桶', saleUnitNumber: 5 },
    { saleUnit: '个', saleUnitNumber: 5, number: 5, numberStr: '5个', saleUnitPrice: 2, price: 2 },
  ],
  [
    'goods without a unit list',
    { gus: null, price: 3, saleUnitNumber: 4 },
    { saleUnit: '个', saleUnitNumber: 4, number: 4, saleUnitPrice: 3, price: 3 },
  ],
  [
    'a price of its own',
    { price: 1.8, promotionId: null, saleUnitNumber: 4 },
    { saleUnitNumber: 4, saleUnitPrice: 1.8, price: 1.8 },
  ],
])('a line of the service: %s', (_, stored, line) => {
  expect(readCart([{ ...goods, ...stored }]).get('1-nopromotion-noorient')).toMatchObject(line);
});

test('the same goods under another promotion is another line, twice the same is one', () => {
  const line = { ...goods, saleUnit: '个' };
  const cart = readCart([
    { ...line, id: 7, saleUnitNumber: 1 },
    { ...line, id: 8, promotionId: 5, saleUnitNumber: 2 },
    { ...line, id: 9, saleUnitNumber: 3 },
  ]);
  expect([...cart.values()].map(({ id }) => id)).toEqual([9, 8]);
  expect(newCartLine(cart, { ...goods, promotionId: 5 })).toMatchObject({ id: 8, saleUnitNumber: 2 });
  expect(newCartLine(cart, { ...goods, promotionId: 6 }, 3)).toMatchObject({ supplierId: 3, number: 1 });
});

test('totals are rounded after each line, and an emptied count adds nothing', () => {
  const priced = (goodsId: number, saleUnitNumber: number | '', saleUnitPrice: number) => ({
    ...goods,
    goodsId,
    saleUnitNumber,
    saleUnitPrice,
  });
  const cart = [priced(1, 2, 3.333), priced(2, 1, 1.006), priced(3, '', 9)].reduce(withLine, readCart());
  expect(cartTotals(cart)).toEqual({ count: 3, amount: 7.68 });
});

test.each([
  ['2箱 and 3个 are pieces', [2, '箱'], [3, '个'], { saleUnitNumber: 27, saleUnit: '个', saleUnitPrice: 2 }],
  ['6个 and 1箱 are pieces', [6, '个'], [1, '箱'], { saleUnitNumber: 18, saleUnit: '个', saleUnitPrice: 2 }],
  ['12个 and 1箱 are boxes', [12, '个'], [1, '箱'], { saleUnitNumber: 2, number: 24, saleUnitPrice: 20 }],
  ['3个 and 2个', [3, '个'], [2, '个'], { saleUnitNumber: 5, saleUnit: '个', numberStr: '5个' }],
] as const)('scanned again: %s', (_, held, scanned, sum) => {
  const counted = ([count, unit]: readonly [number, string]) =>
    countCart(cartSoldIn(cartLineOf(goods), unit), `${count}`);
  const cart = withLine(readCart(), counted(held));
  expect(scannedIntoCart(cart, counted(scanned), 0)).toEqual({ ask: held.join('') });
  expect(scannedIntoCart(cart, counted(scanned), 1)).toMatchObject({ line: sum });
  expect(scannedIntoCart(cart, counted(scanned), 2)).toEqual({ line: counted(scanned) });
});
