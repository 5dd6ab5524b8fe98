import {
  getGoodsKey,
  getGoodsKeyWithDate,
  isEmptyObj,
  list2Obj,
  ObjSetDefaultVal,
  objKeysSort,
} from './keys';

test.each([
  [{ goodsId: 12 }, '12-nopromotion-noorient', '12-nopromotion-noorient-nodate-nogift'],
  [
    { goodsId: 12, promotionId: 5, produceDate: '2024-01-02', gift: 1 },
    '12-5-noorient',
    '12-5-noorient-2024-01-02-1',
  ],
  [{ goodsId: 12, gift: 0, orientId: 7 }, '12-nopromotion-7', '12-nopromotion-7-nodate-nogift'],
  [{ goodsId: 12, gift: 2 }, '12-nopromotion-noorient', '12-nopromotion-noorient-nodate-2'],
])('keys of %p', (line, key, datedKey) => {
  expect(getGoodsKey(line)).toBe(key);
  expect(getGoodsKeyWithDate(line)).toBe(datedKey);
});

test('a database row gets the names of the service, all the way down', () => {
  const row = {
    goodsId: 1,
    GOODS_LIST: [{ GOODS_NAME: '可乐', UNIT: null }, { GOODS_NAME: '雪碧' }],
    company_goods_id: 2,
    tags: ['A_B'],
    INNER: { PRICE: 3 },
    empty: {},
  };
  const result = objKeysSort(row);
  expect(result).toEqual({
    companyGoodsId: 2,
    empty: {},
    goodsId: 1,
    goodsList: [{ goodsName: '可乐', unit: null }, { goodsName: '雪碧' }],
    inner: { price: 3 },
    tags: ['A_B'],
  });
  expect(Object.keys(result)).toEqual(['companyGoodsId', 'empty', 'goodsId', 'goodsList', 'inner', 'tags']);
  expect(objKeysSort({ NAME: 1, name: 2 })).toEqual({ name: 2 });
  expect(objKeysSort({ name: 2, NAME: 1 })).toEqual({ name: 1 });
  expect(objKeysSort(undefined)).toEqual({});
});

test('lists become tables, and empty fields take defaults', () => {
  const list = [
    { id: 1, name: 'a' },
    { id: 1, name: 'b' },
  ];
  expect(list2Obj(list, 'id', 'name')).toEqual({ 1: 'b' });
  expect(list2Obj(list, 'id')).toEqual({ 1: list[1] });
  expect(list2Obj(undefined, 'id')).toEqual({});
  const target: { a: number; b?: string; c?: number } = { a: 0, b: 'kept' };
  ObjSetDefaultVal(target, { a: 5, b: 'x', c: 1 });
  expect(target).toEqual({ a: 5, b: 'kept' });
  expect([isEmptyObj(null), isEmptyObj({}), isEmptyObj({ a: undefined })]).toEqual([true, true, false]);
});
