import { type GoodsStock, ownWarehouses, stockFigures } from './goodsStock';

const cost = { priceTypeId: -1, priceTypeName: '库存成本', price: 1.1 };
const wholesale = { priceTypeId: 1, priceTypeName: '批发价', price: 1.15 };
const water: GoodsStock = {
  goodsId: 1,
  baseNumber: 12.5,
  unit: '瓶',
  arrivePrice: 1.1,
  goodsPrices: [cost, wholesale],
  gus: [
    { unitName: '瓶', value: 1 },
    { unitName: '箱', value: 24 },
  ],
};

test('the stock in words, its cost and its worth at the first sales price', () => {
  expect(stockFigures(water, 'available')).toEqual({
    stock: '12.5瓶',
    firstPrice: '库存成本：1.1/瓶',
    cost: { each: '1.1元 /瓶', all: '13.75元' },
    // 1.15 × 12.5 is a half cent, which doubles keep a little below.
    sale: { name: '批发价', prices: ['1.15元/瓶', '27.6元/箱'], worth: '14.38元' },
  });
  expect(stockFigures({ ...water, numberStr: '1箱' }, 'realTime')).toMatchObject({
    stock: '1箱',
    sale: { prices: ['1.15 元/瓶', '27.6 元/箱'], worth: undefined },
  });
});

test('goods with a cost price alone, or with nothing but their id', () => {
  expect(stockFigures({ ...water, goodsPrices: [cost], arrivePrice: 0 }, 'realTime')).toMatchObject({
    cost: undefined,
    sale: undefined,
  });
  expect(stockFigures({ goodsId: 1 }, 'realTime')).toMatchObject({ stock: '0', sale: undefined });
  // The service knows no name of the units.
  expect(stockFigures({ ...water, unit: undefined, gus: [{ value: 1 }] }, 'available')).toMatchObject({
    stock: '12.5',
    firstPrice: '库存成本：1.1',
    cost: { each: '1.1元' },
    sale: { prices: ['1.15元'] },
  });
});

test('the warehouses that a worker keeps, else the main ones, else none', () => {
  const main = { id: 1, major: 1, chargerId: 3 };
  const north = { id: 2, chargerId: 3 };
  const van = { id: 3, chargerId: 7 };
  expect(ownWarehouses([main, north, van], 3)).toEqual([main, north]);
  expect(ownWarehouses([main, north, van], 5)).toEqual([main]);
  expect(ownWarehouses([north, van], undefined)).toEqual([]);
});
