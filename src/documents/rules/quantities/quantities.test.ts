import type { GoodsLine } from '../lines/goodsLine';
import { checkPrice, checkRows, dateWords } from './checkRows';
import type { QuantityRow, QuantityShape } from './quantityRow';
import { orderQuantity, saleQuantity } from './saleQuantity';
import { pickedBatch, takenFrom, typedDate, withDate } from './stockBatch';
import { stockQuantity } from './stockQuantity';

const gus = [
  { unitName: '个', value: 1 },
  { unitName: '箱', value: 12 },
];
const stock: GoodsLine = { goodsId: 1, goodsName: '酱油', unit: '个', gus };
const sale: GoodsLine = { ...stock, saleUnit: '个', maxUnit: '箱' };
const barcode = '6901';

function typedRow(shape: QuantityShape, goods: GoodsLine, large: string, small: string): QuantityRow {
  const row = large ? shape.large.typed(goods, {}, large) : {};
  return shape.settled(goods, shape.small.typed(goods, row, small));
}

test.each<[string, QuantityShape, GoodsLine, string, string, QuantityRow]>([
  [
    'stock carries pieces into boxes',
    stockQuantity,
    stock,
    '1',
    '15',
    { basicNumber: 27, number: 2, basicNumberValue: 3, numberStr: '2箱3个' },
  ],
  ['stock with barcode counts whole', stockQuantity, { ...stock, barcode }, '', '2.5', { basicNumber: 2 }],
  ['stock without barcode takes parts', stockQuantity, stock, '-4', '2.5', { basicNumber: 2.5, number: 0 }],
  ['sale adds boxes and pieces', saleQuantity(), sale, '1', '3', { basicNumber: 15, number: 15 }],
  [
    'sale leaves out boxes below zero',
    saleQuantity(),
    sale,
    '-3',
    '9',
    { basicNumber: 9, maxUnitNumber: '' },
  ],
  ['sale with barcode counts whole', saleQuantity(), { ...sale, barcode }, '', '2.5', { basicNumber: 2 }],
  [
    'what is no number counts nothing',
    saleQuantity(),
    sale,
    '1',
    'x',
    { basicNumber: 12, saleUnitNumber: '' },
  ],
  ['sale without barcode takes parts', saleQuantity(), sale, '', '2.5', { basicNumber: 2.5 }],
  [
    'gifts are taken as typed',
    saleQuantity({ asTyped: true }),
    { ...sale, barcode },
    '',
    '2.5',
    { basicNumber: 2.5 },
  ],
  [
    'sold by the box',
    saleQuantity(),
    { ...sale, saleUnit: '箱', maxUnit: '' },
    '',
    '3',
    { basicNumber: 36, number: 3 },
  ],
  [
    'orders count one unit',
    orderQuantity,
    { ...sale, saleUnit: '箱' },
    '9',
    '2.9',
    { basicNumber: 24, numberStr: '2箱', saleUnitNumber: 2 },
  ],
])('%s', (_, shape, goods, large, small, row) => {
  expect(typedRow(shape, goods, large, small)).toMatchObject(row);
});

test('a new stock line starts at the step of its goods', () => {
  expect(stockQuantity.rowOf({ ...stock, step: 6 })).toMatchObject({ basicNumber: 6, basicNumberValue: 6 });
  expect(stockQuantity.rowOf({ ...stock, basicNumber: 30 })).toMatchObject({
    number: 2,
    basicNumberValue: 6,
  });
});

const row = (produceDate?: string, batch?: string, basicNumber: number | string = 1) => ({
  produceDate,
  batch,
  basicNumber,
});

test.each<[string | undefined, QuantityRow[]]>([
  [undefined, [row()]],
  [undefined, [row('2022-01-01'), row()]],
  [undefined, [row('20220101', 'A'), row('20220101', 'B')]],
  ['请输入数量！', [row('2022', '', '')]],
  [dateWords.dashed, [row('2022')]],
  ['生产日期不可重复，不可全部为空!', [row(), row()]],
  ['生产日期不可重复，不可全部为空!', [row('2022-01-01'), row(), row('', '')]],
  ['生产日期不能全部为空，请填写！', [row('', 'A'), row('', 'B')]],
])('%p for the rows %j', (text, rows) => expect(checkRows(rows, dateWords.dashed)).toBe(text));

test.each([
  ['生产日期不能全部为空，请填写！', ['2026-01-02', '']],
  ['生产日期重复，请修改!', ['2026-01-02', '2026-01-02']],
  [undefined, ['', '2026-01-02']],
])('%p where only the first row may lack its date: %j', (text, dates) => {
  const rows = dates.map((produceDate) => ({ produceDate, basicNumber: 1 }));
  expect(checkRows(rows, dateWords.both, 'first')).toBe(text);
});

test.each([
  ['', 0, false],
  ['abc', 0, false],
  [0, 0, false],
  ['0.5', 0, true],
  [0, 1, true],
  [-1, 1, false],
  [undefined, 1, false],
])('price %p of a line with gift mark %p passes: %p', (price, gift, passes) =>
  expect(checkPrice(price, { gift }) === undefined).toBe(passes),
);

const batches = [
  { produceDate: '2022-01-01', batch: 'A', baseNumber: 9 },
  { produceDate: null, batch: 'B', baseNumber: 0 },
];

test.each([
  ['2022-01-01', true, { produceDate: '2022-01-01', batch: 'A', baseNumber: 9 }],
  ['20220101', true, { produceDate: '2022-01-01', batch: 'A', baseNumber: 9 }],
  ['', true, { produceDate: '', batch: 'B', baseNumber: '0' }],
  ['2022', false, { produceDate: '2022', baseNumber: '0' }],
])('the date %p finds its batch', (text, withBatches, fields) =>
  expect(typedDate({}, { ...stock, sgpbs: batches }, text, withBatches)).toEqual(fields),
);

test('a digit too many leaves the batch that was picked', () => {
  const row = { produceDate: '2022-01-01', batch: 'C', baseNumber: 4 };
  expect(typedDate(row, { ...stock, sgpbs: batches }, '2022-01-011', true)).toEqual(row);
});

test('a picked batch gives what the document may see', () => {
  const [full, empty] = batches;
  expect(pickedBatch(full ?? {}, { batches: false, stock: false })).toEqual({ produceDate: '2022-01-01' });
  expect(pickedBatch(empty ?? {}, { batches: true, stock: 'aboveZero' })).toEqual({
    produceDate: '',
    batch: 'B',
  });
  expect(pickedBatch(empty ?? {}, { batches: true, stock: true })).toMatchObject({ baseNumber: '0' });
  // Its date alone would lead to the first batch of that day.
  const second = { produceDate: '2022-01-01', batch: 'C', baseNumber: 4 };
  expect(takenFrom({ ...stock, sgpbs: [...batches, second] }, second)).toMatchObject(second);
});

test('another date brings another batch from the stock, and leaves a typed one where there is no stock', () => {
  const line = { ...stock, produceDate: '2022-01-01', batch: 'X' };
  expect(withDate(line, '20220301')).toMatchObject({ produceDate: '2022-03-01', batch: 'X' });
  expect(withDate({ ...line, sgpbs: batches }, '20220301')).toMatchObject({ batch: '' });
  expect(withDate({ ...line, sgpbs: batches }, '2022-01-011')).toMatchObject({ batch: 'X' });
});
