import { cartLineOf, cartSoldIn, countCart } from './cartLine';
import {
  addCount,
  type CountedEntry,
  checkCounts,
  countLarge,
  countLittle,
  countRecord,
  preparedCount,
} from './counting';
import { typedEntryDate } from './entryDates';
import {
  addPicked,
  checkPicking,
  countPicked,
  type PickingRecord,
  pickedTotal,
  pickIn,
  preparedPicking,
} from './picking';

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

const ordered: PickingRecord = {
  ...goods,
  basicNumber: 30,
  items: [{ unit: '个', basicNumber: 12, price: 2, produceDate: '2022-08-12' }],
};

test('a picking shows the order in boxes and pieces, and adds up what was picked', () => {
  const record = preparedPicking(ordered);
  expect(record).toMatchObject({ largeDataStock: 2, littleDataStock: 6, largeUnit: '箱' });
  const [first = {}] = record.items;
  expect(first).toMatchObject({ largeDataInventory: 1, littleDataInventory: 0 });
  const more = countPicked({ ...first, littleDataInventory: '6' }, gus);
  expect(pickedTotal({ ...record, items: [more, { basicNumber: 2 }] })).toBe(20);
  expect(pickIn({ ...first, largeDataInventory: '', littleDataInventory: 2 }, '箱', gus)).toMatchObject({
    basicNumber: 24,
    reservedNumber5: 24,
  });
  expect(addPicked(record)[1]).toMatchObject({ basicNumber: 12, produceDate: '' });
});

test.each([
  [['2022-08-12', '2022-08-13'], undefined],
  [['2022-08-12', ''], undefined],
  [['2022-08-12', '2022-08-12'], '生产日期具有重复,不能保存'],
  [['', ''], '生产日期具有重复,不能保存'],
  [
    ['2022-8-12', '2022', '2022-08-13'],
    '第1条生产日期格式不正确:2022-01-01第2条生产日期格式不正确:2022-01-01',
  ],
])('picked dates %j: %p', (dates, text) =>
  expect(checkPicking({ ...ordered, items: dates.map((produceDate) => ({ produceDate })) })).toBe(text),
);

test('boxes and pieces are counted together', () => {
  const entry = preparedCount({ ...goods, inventory: 30 });
  expect(entry).toMatchObject({ largeDataInventory: 2, littleDataInventory: 6 });
  expect(countLittle(entry, '3').inventory).toBe(27);
  expect(countLittle(entry, '').inventory).toBe(24);
  expect(countLarge(entry, 'x').inventory).toBe(6);
  expect(countLittle({ ...entry, barcode: '69' }, '3.9').inventory).toBe(27);
  expect(countLittle({ ...goods, gus: gus.slice(0, 1) }, '2.5').inventory).toBe(2.5);
});

const day = (produceDate: string, more: CountedEntry = { inventory: 1 }): CountedEntry => ({
  produceDate,
  ...more,
});

test.each<[CountedEntry[], string | undefined]>([
  [[], '必须有产品才允许保存!'],
  [[day('')], undefined],
  [[day('2022-08-12')], undefined],
  [[day('2022-08-13')], '生产日期格式不正确,例:20220812或者2022-08-12,并且不能大于今天!'],
  [[day('20220813')], '生产日期格式不正确,例:20220812或者2022-08-12,并且不能大于今天!'],
  [[day('2022-08-1')], '生产日期格式不正确,例:20220812或者2022-08-12,并且不能大于今天!'],
  [[day('2022-08-11', { batch: 'A' }), day('2022-08-11', { batch: 'B' })], '生产日期重复!'],
  [[day('2022-08-11'), day('')], '该商品有多条盘点记录，必须填写生产日期'],
  [[day('2022-08-11', {})], '没有有效的盘点数据!'],
])('%#: counted entries give %p', (entries, text) => expect(checkCounts(entries, '2022-08-12')).toBe(text));

test('only counted entries are handed back; a new one counts as 0', () => {
  const entries = addCount([{ ...goods, id: 4, stock: 9, batch: 'A' }]);
  expect(countRecord(entries)).toMatchObject({ status: 2, items: [{ id: '', inventory: 0, stock: 0 }] });
  expect(countRecord(entries).items).toHaveLength(1);
});

test.each([
  ['20220812', '2022-08-12'],
  ['2022-8', '2022-8'],
  ['19990101', '19990101'],
])('the date %p is written %p', (typed, text) => expect(typedEntryDate(typed)).toBe(text));
