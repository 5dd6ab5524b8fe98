import {
  basicNumber2maxUintSaleUnit,
  conversionNum,
  conversionNumstr,
  converUnit,
  type GoodsUnit,
  getDdwPrice,
  getLargeAndLittleNumber,
  getmaxUnit,
  getUnitPrice,
  goodsNumStr,
  hjMoneyDdw,
  type LineField,
  type LineQuantity,
  maxUintSaleUnit2NumberStr,
  sheetItemValueChange,
  unitNumber2NumberStr,
} from '.';

const piece: GoodsUnit = { unitName: '个', value: 1 };
const twelve: GoodsUnit[] = [piece, { unitName: '箱', value: 12 }];
const nested: GoodsUnit[] = [piece, { unitName: '盒', value: 6 }, { unitName: '箱', value: 24 }];
const uneven: GoodsUnit[] = [piece, { unitName: '盒', value: 5 }, { unitName: '箱', value: 12 }];

test.each([
  [twelve, 29, 2, 5, '2箱5个'],
  [twelve, 24, 2, 0, '2箱'],
  [twelve, 12, 1, 0, '1箱'],
  [twelve, 11.99999, 1, 0, '1箱'],
  [twelve, 23.9995, 1, 11.9995, '1箱11.9995个'],
  [twelve, 5, 0, 5, '5个'],
  [twelve, 0, 0, 0, ''],
  [twelve, -29, -2, -5, '-2箱5个'],
  [[piece], 29, 0, 29, '29个'],
  [undefined, 2.5, 0, 2.5, '2.5个'],
])('%#: %p basic units split into %p and %p', (gus, basicNumber, largeNumber, littleNumber, numberStr) => {
  expect(getLargeAndLittleNumber({ gus, basicNumber, unit: '个' })).toEqual({
    largeNumber,
    littleNumber,
    numberStr,
  });
});

test.each([
  [twelve, 23.9995, '2箱'],
  [twelve, 29, '2箱5瓶'],
  [twelve, -5, '-5瓶'],
  [twelve, 0, ''],
  [[piece], 7, '7瓶'],
  [[piece], 0.1 + 0.2, '0.3瓶'],
])('%#: %p reads as text', (gus, quantity, text) => expect(conversionNumstr(gus, quantity, '瓶')).toBe(text));

test.each([
  [[], '0箱'],
  [[{ gus: twelve, basicNumber: 0 }], '0箱'],
  [
    [
      { gus: [...twelve].reverse(), basicNumber: 29 },
      { gus: [piece], basicNumber: '7' },
    ],
    '2箱12个',
  ],
])('%#: total of lines is %p', (lines, text) => {
  const before = JSON.stringify(lines);
  expect(goodsNumStr(lines)).toBe(text);
  expect(JSON.stringify(lines)).toBe(before);
});

const line: LineQuantity = { gus: twelve, unit: '个', basicNumberValue: 5, basicNumber: 5, price: 5 };

test.each<[string, LineQuantity, string, LineField, LineQuantity]>([
  ['count', line, '2', 'numberStr', { basicNumber: 29, number: 2, basicNumberValue: 5, numberStr: '2箱5个' }],
  ['negative count', line, '-3', 'numberStr', { basicNumber: 5, number: 0, numberStr: '5个' }],
  [
    'basic units over a box',
    { ...line, number: 2 },
    '30',
    'basicNumber',
    { basicNumber: 54, number: 4, basicNumberValue: 6, numberStr: '4箱6个' },
  ],
  [
    'fraction of a goods with barcode',
    { ...line, barcode: '69' },
    '2.7',
    'basicNumber',
    { basicNumber: 2, basicNumberValue: 2 },
  ],
  ['price per box', { ...line, unitType: 1 }, '60', 'priceValue', { price: 5, note: '商品调价' }],
  [
    'to the price per piece',
    { ...line, unitType: 1, priceValue: '60' },
    '',
    'unitType',
    { priceValue: '5', unitType: 0, unitValue: '个', price: 5 },
  ],
  [
    'to the price per box',
    { ...line, priceValue: 5 },
    '',
    'unitType',
    { priceValue: '60', unitType: 1, unitValue: '箱' },
  ],
  [
    'back to a price per box that has no end per piece',
    { ...line, price: 10 / 12, priceValue: '0.83' },
    '',
    'unitType',
    { priceValue: '10', price: 10 / 12 },
  ],
])('two-field entry, %s', (_, start, typed, field, expected) => {
  const edited = sheetItemValueChange(start, typed, field);
  expect({ ...edited, ...converUnit(edited) }).toMatchObject(expected);
});

test('a production date brings the stock and number of its batch', () => {
  const sgpbs = [
    { produceDate: null, baseNumber: 3, batch: 'x' },
    { produceDate: '2024-01-02', baseNumber: 40, batch: 'B7' },
  ];
  const dated = sheetItemValueChange({ ...line, sgpbs }, '20240102', 'produceDate');
  expect(dated).toMatchObject({ produceDate: '2024-01-02', baseNumber: 40, batch: 'B7' });
  expect(sheetItemValueChange(dated, '', 'produceDate')).toMatchObject({ baseNumber: 3, batch: 'x' });
  expect(sheetItemValueChange(dated, '2024-02-02', 'produceDate')).toMatchObject({
    baseNumber: '',
    batch: '',
  });
});

test('a line without a quantity is emptied and keeps its price', () => {
  expect(converUnit({ gus: twelve, unit: '个', price: 5, priceValue: 60, unitType: 1 })).toEqual({
    basicNumberValue: '',
    basicNumber: '',
    numberStr: '',
    number: '',
    unitValue: '箱',
    priceValue: 5,
    unitType: 1,
  });
});

test.each([
  [nested, '个', 30, 30, '1箱1盒'],
  [nested, '个', 40, 40, '1箱2盒4个'],
  [nested, '盒', 3, 18, '3盒'],
  [nested, '箱', 1.5, 36, '1.5箱'],
  [uneven, '盒', 3, 15, '3盒'],
  [nested, '袋', '3', 3, '3袋'],
  [nested, '个', '', 0, ''],
  [nested, '个', -30, -30, '-1箱1盒'],
])('%#: %p of %p', (gus, unit, quantity, basicNumber, numberStr) =>
  expect(unitNumber2NumberStr(unit, quantity, gus)).toEqual({ basicNumber, numberStr }),
);

test.each([
  [nested, '个', 50, { maxUnitNumber: 2, maxUnit: '箱', saleUnitNumber: 2, number: 50, numberStr: '2箱2个' }],
  [nested, '盒', 40, { maxUnitNumber: 1, saleUnitNumber: 2.6667, numberStr: '1箱2.6667盒' }],
  [nested, '箱', 48, { number: 2, saleUnitNumber: 2, maxUnit: '', maxUnitNumber: '', basicNumber: 48 }],
  [uneven, '盒', 15, { number: 3, saleUnitNumber: 3, maxUnit: '箱', maxUnitNumber: '' }],
  [nested, '盒', 0, { maxUnitNumber: '', saleUnitNumber: '', number: 0, basicNumber: 0 }],
  [nested, '盒', 'x', { number: 0, basicNumber: 0 }],
  [nested, '袋', 5, {}],
])('%#: sold by %p', (gus, unit, basicNumber, fields) =>
  expect(basicNumber2maxUintSaleUnit(unit, basicNumber, gus)).toMatchObject(fields),
);

test.each([
  ['箱', 2, '个', 5, { number: 29, basicNumber: 29, numberStr: '2箱5个' }],
  ['箱', '1', '个', '', { number: 12, basicNumber: 12, numberStr: '1箱', saleUnitNumber: '' }],
  ['', '', '箱', '2', { number: 2, basicNumber: 24, numberStr: '2箱' }],
  // Only a fraction below 0.01 is taken for noise.
  ['', '', '个', '2.01', { number: 2.01, basicNumber: 2.01, numberStr: '2.01个' }],
  ['', '', '个', '2.009', { number: 2, basicNumber: 2 }],
  ['箱', 1, '个', '6.99', { number: 18.99, numberStr: '1箱6.99个' }],
  ['箱', '', '个', '', { number: 0, basicNumber: 0, numberStr: '', maxUnit: '箱', saleUnit: '个' }],
])('%p × %p and %p × %p', (maxUnit, maxNumber, saleUnit, saleNumber, total) =>
  expect(maxUintSaleUnit2NumberStr(maxUnit, maxNumber, saleUnit, saleNumber, twelve)).toMatchObject(total),
);

test('prices per unit', () => {
  const priced: GoodsUnit[] = [
    { ...piece, unitPrice: 2.5 },
    { unitName: '箱', value: 12, unitPrice: 28 },
  ];
  expect(getUnitPrice('箱', priced)).toEqual({ basicPrice: 2.3333, salePrice: 28 });
  expect(getUnitPrice('箱', [{ ...piece, unitPrice: 2.5 }, ...twelve.slice(1)])).toEqual({
    basicPrice: 2.5,
    salePrice: 30,
  });
  expect(getUnitPrice('袋', priced)).toEqual({ basicPrice: 0, salePrice: 0 });
  expect(getDdwPrice('28', '箱', priced)).toBe(2.3333);
  expect(getDdwPrice('x', '箱', priced)).toBe(0);
  expect(hjMoneyDdw({ gus: priced, basicNumber: 30, saleUnitPrice: 28, saleUnit: '箱' })).toBe(70);
  expect(getmaxUnit([])).toEqual({});
  expect([conversionNum(twelve, 2), conversionNum(twelve, 2.5), conversionNum([piece], '3')]).toEqual([
    24, 0, 3,
  ]);
});
