import { type AdjustedLine, adjustedIn, fromPickedLine, toPickedLine } from './adjustedLine';

const gus = [
  { unitName: '瓶', value: 1, unitPrice: 3 },
  { unitName: '箱', value: 12, unitPrice: 34.5 },
];

const line = (fields: Partial<AdjustedLine>): AdjustedLine => ({
  goodsId: 1,
  goodsName: '溪水',
  gus,
  unit: '瓶',
  saleUnit: '瓶',
  saleUnitPrice: 2,
  reservedNumber3: 2.5,
  maxUnit: '箱',
  maxUnitNumber: 1,
  ...fields,
});

test('a unit brings its own price of the sale, and the present price is carried over', () => {
  expect(adjustedIn(line({ saleUnitPrice: '2.2' }), '箱')).toEqual({
    saleUnit: '箱',
    maxUnit: '',
    maxUnitNumber: '',
    saleUnitPrice: 26.4,
    reservedNumber3: 34.5,
  });
  // What was typed on a stored line since it was opened goes.
  const stored = line({ saleUnitPrice: '9', reservedNumber5: 2, basicUnit: '瓶' });
  expect(adjustedIn(stored, '箱')).toMatchObject({ saleUnitPrice: 24 });
  const box = line({ saleUnit: '箱', saleUnitPrice: 24, maxUnit: '', maxUnitNumber: '' });
  expect(adjustedIn(box, '瓶')).toMatchObject({ maxUnit: '箱', saleUnitPrice: 2, reservedNumber3: 3 });
});

test('the goods picker changes the price of the sale and leaves the present one', () => {
  const shown = toPickedLine(line({}));
  expect(shown).toMatchObject({ saleUnitPrice: 2.5 });
  const back = fromPickedLine({ ...shown, saleUnitPrice: '2.6' });
  expect(back).toMatchObject({ saleUnitPrice: 2, reservedNumber3: '2.6' });
  expect(back).not.toHaveProperty('pricedUnit');
  expect(fromPickedLine({ ...shown, saleUnit: '箱', saleUnitPrice: 30 })).toMatchObject({
    saleUnitPrice: 24,
    reservedNumber3: 30,
  });
  const fresh = { ...line({ saleUnitPrice: 4.4 }), reservedNumber3: undefined };
  expect(fromPickedLine(fresh)).toMatchObject({ saleUnitPrice: 4.4, reservedNumber3: 4.4 });
});
