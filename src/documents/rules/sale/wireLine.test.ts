import { fromWireLine } from './wireLine';

const water = { goodsId: 7, goodsName: '溪水', unit: '瓶', basicUnit: '箱', reservedNumber5: 24, gift: 0 };

test('a stored line without a unit or a price keeps its count and costs nothing', () => {
  const counts = { basicUnit: null, basicNumber: 4, number: 4, reservedNumber5: null };
  const gus = [{ unitName: '瓶', value: 1, unitPrice: 3 }];
  expect(fromWireLine({ ...water, ...counts, gift: 1, gus })).toMatchObject({
    saleUnit: '瓶',
    basicNumber: 4,
    number: 4,
    saleUnitPrice: 0,
  });
});

test.each<[string, object, object, number]>([
  ['a box keeps the size that it was sold with', { basicNumber: 24, number: 2 }, { number: 2 }, 12],
  [
    'also where a part of one was sold',
    { basicNumber: 1, number: 0.0833333333 },
    { number: 0.0833333333 },
    12,
  ],
  ['and where counts are stored rounded', { basicNumber: 7, number: 0.58 }, { number: 0.58 }, 12],
  ['a rounded count makes no other box', { basicNumber: 7, number: 0.78 }, { number: 0.78 }, 9],
  ['nor does one of pieces past whole boxes', { basicNumber: 18.05, number: 2 }, { number: 2 }, 9],
  ['a gift in pieces may count boxes', { basicUnit: '瓶', basicNumber: 12, number: 1 }, { number: 12 }, 9],
])('%s', (_, counts, opened, size) => {
  const gus = [
    { unitName: '瓶', value: 1, unitPrice: 2 },
    { unitName: '箱', value: 9, unitPrice: 18 },
  ];
  const line = fromWireLine({ ...water, ...counts, gus });
  expect(line).toMatchObject(opened);
  expect(line.gus?.map(({ value }) => value)).toEqual([1, size]);
});
