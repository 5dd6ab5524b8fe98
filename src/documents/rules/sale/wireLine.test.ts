import { fromWireLine } from './wireLine';

test('a stored line without a unit or a price keeps its count and costs nothing', () => {
  const counts = { unit: '瓶', basicUnit: null, basicNumber: 4, number: 4, reservedNumber5: null };
  const gus = [{ unitName: '瓶', value: 1, unitPrice: 3 }];
  const stored = { goodsId: 7, goodsName: '溪水', gift: 1, gus, ...counts };
  expect(fromWireLine(stored)).toMatchObject({ saleUnit: '瓶', basicNumber: 4, number: 4, saleUnitPrice: 0 });
});
