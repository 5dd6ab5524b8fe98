import { type GoodsLine, toDisplayLines } from '@/documents/rules';
import { sheetRows } from './sheetRows';
import { amountDue, orderLines } from './storedOrder';

const gus = [
  { unitName: '瓶', value: 1 },
  { unitName: '箱', value: 12 },
];

/** As stored: a basic quantity, the unit it was sold in and that unit's price. */
const stored = (
  gift: number | undefined,
  basicNumber: number,
  basicUnit: string,
  price: number,
): GoodsLine => ({
  goodsId: 1,
  goodsName: '溪水',
  norms: '550ml',
  gus,
  unit: '瓶',
  basicNumber,
  basicUnit,
  reservedNumber5: price,
  gift,
});

const cells = (lines: GoodsLine[], totalAmount = 0) =>
  sheetRows({ totalAmount }, orderLines(toDisplayLines(lines))).map(
    ([number, name, , , quantity, price, amount]) => [number, name, quantity, price, amount].join(' '),
  );

test('sold goods and gifts share a total, returns have their own, unknown kinds stand nowhere', () => {
  const lines = [
    stored(2, 3, '瓶', 2.1),
    stored(0, 30, '瓶', 2),
    stored(undefined, 24, '箱', 23.5),
    stored(1, 12, '箱', 23.5),
    stored(7, 12, '箱', 23.5),
  ];
  expect(cells(lines, 100.7)).toEqual([
    '1 溪水 2箱6瓶 2/瓶 60',
    '2 溪水 2 23.5/箱 47',
    '1[赠送] 溪水 1 23.5/箱 0',
    ' 合计 5箱6个  107',
    '1[退货] 溪水 3瓶 2.1/瓶 6.3',
    ' 合计 0箱3个  6.3',
  ]);
});

test('gifts alone have no total; a line without units counts nothing', () => {
  expect(cells([stored(1, 12, '箱', 20)])).toEqual(['1[赠送] 溪水 1 20/箱 0']);
  expect(cells([{ ...stored(0, 12, '箱', 20), gus: null }])[0]).toBe('1 溪水 0 20/箱 0');
  expect(cells([{ ...stored(0, 12, '箱', 2), basicUnit: null }])[0]).toBe('1 溪水 1箱 2/瓶 24');
});

test('the customer owes what is left of the order', () => {
  expect(amountDue({})).toBe(0);
  expect(
    amountDue({
      totalAmount: 100.1,
      fullCutAmount: '10',
      orientMoney: 5,
      subCost: 0.07,
      fund: 20,
      fees: null,
    }),
  ).toBe(65.03);
});
