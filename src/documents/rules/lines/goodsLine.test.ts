import { readGoodsList } from '../../goodsLists/goodsListRequest';
import { type GoodsLine, getGoodsDateBatchKey, type ListedGoods } from './goodsLine';
import { getOrientedNote, getPromotionNote } from './lineLabels';
import {
  canSwitchUnit,
  newSaleLine,
  saleTotalsOf,
  soldIn,
  withMissingSaleUnits,
  withSaleUnits,
} from './saleLine';

const gus = [
  { unitName: '个', value: 1, unitPrice: 2 },
  { unitName: '箱', value: 12, unitPrice: 20 },
];
const goods: GoodsLine = { goodsId: 12, goodsName: '纯牛奶', unit: '个', gus };

test.each<[Partial<GoodsLine>, string, string]>([
  [{ gift: 1, giftFrom: 0, orientId: 3, orientType: 1 }, '[活动赠品]', '[赠品]'],
  [{ gift: 1, giftFrom: 1 }, '[手动赠品]', '[赠品]'],
  [{ orientId: 3, orientType: 1 }, '[预存款]', '[预存款]'],
  [{ orientId: 3, orientType: 2, orientNumber: 0 }, '[预存货]', '[预存货:0]'],
  [{ orientId: 3, orientType: 2, orientNumber: 4, remainNumber: 7 }, '[预存货:4]', '[预存货:7]'],
  [{ orientId: 3, orientType: 3 }, '[预存货]', ''],
  [{ promotionId: 5, promotionType: 2 }, '[满赠]', ''],
  [{ promotionId: 5, promotionType: 4 }, '', ''],
  [{}, '', ''],
])('%p is labelled %p in sales and %p in stock work', (line, promotion, oriented) => {
  expect(getPromotionNote(line)).toBe(promotion);
  expect(getPromotionNote(line, true)).toBe(promotion.replace(/[[\]]/g, ''));
  expect(getOrientedNote(line)).toBe(oriented);
});

test('labels without the remaining quantity, and keys with date and batch', () => {
  expect(getOrientedNote({ orientId: 3, orientType: 2, remainNumber: 7 }, false, true)).toBe('预存货');
  expect(getOrientedNote(undefined)).toBe('');
  expect(getGoodsDateBatchKey({ goodsId: 12, produceDate: '2022-01-01' })).toBe(
    '12-nopromotion-noorient_2022-01-01-nobatch',
  );
});

test('goods are the same from whatever list, and have no id that would be taken for that of a stored line', () => {
  const yoghurt = { goodsId: 7, goodsName: '酸奶', unit: '杯' };
  const rows: ListedGoods[] = [
    { ...yoghurt, id: 900, name: 'SN' },
    { id: '7', name: '酸奶', unit: '杯' } as ListedGoods,
  ];
  expect(readGoodsList(rows)).toEqual({ rows: [yoghurt, yoghurt], total: 0 });
  expect(readGoodsList({ list: rows, total: 40 })).toEqual({ rows: [yoghurt, yoghurt], total: 40 });
});

test('switching the sale unit keeps the counts and takes the price of the unit', () => {
  const started = { ...newSaleLine(goods), maxUnitNumber: 1, saleUnitNumber: 3 };
  expect(started).toMatchObject({ saleUnit: '个', maxUnit: '箱', saleUnitPrice: 2, price: 2 });
  expect(saleTotalsOf(started, started)).toMatchObject({ basicNumber: 15, numberStr: '1箱3个' });

  const boxes = soldIn(started, '箱');
  expect(boxes).toMatchObject({ saleUnitPrice: 20, price: 1.6667, maxUnit: '' });
  expect(saleTotalsOf(boxes, boxes)).toMatchObject({ basicNumber: 36, number: 3 });

  const back = soldIn(boxes, '个');
  expect(saleTotalsOf(back, back)).toMatchObject({ basicNumber: 15, number: 15 });
});

test.each([
  [{ ...goods }, true],
  [{ ...goods, promotionId: 5, promotionType: 3 }, false],
  [{ ...goods, gus: gus.slice(0, 1) }, false],
])('%#: the unit can be switched: %p', (line, can) => expect(canSwitchUnit(line)).toBe(can));

test('stored lines are completed from their basic quantity', () => {
  const stored = { ...goods, saleUnit: '箱', basicNumber: 30, saleUnitPrice: 0 };
  expect(withSaleUnits(stored)).toMatchObject({
    saleUnitPrice: '',
    price: 0,
    number: 2.5,
    saleUnitNumber: 2.5,
    numberStr: '2.5箱',
  });
  const typed = { ...goods, saleUnit: '个', basicNumber: 15, saleUnitNumber: '2.', saleUnitPrice: '3' };
  expect(withMissingSaleUnits(typed)).toMatchObject({ saleUnitNumber: '2.', maxUnitNumber: 1, price: 3 });
});
