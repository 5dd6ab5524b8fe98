import type { StockLine } from '@/documents/rules';
import { withSold } from './copiedLines';
import { movementBody, transferBody } from './stockBody';
import { type Demand, stockProblem } from './stockChecks';
import { type StockHeader, stockTotals } from './stockDocument';
import { takeStockRow } from './stockRows';

const bottleAndCase = [
  { unitName: '瓶', value: 1 },
  { unitName: '箱', value: 12 },
];
const line = (fields: Partial<StockLine> = {}): StockLine => ({
  key: 'k1',
  goodsId: 1,
  goodsName: '溪水',
  unit: '瓶',
  gus: bottleAndCase,
  basicNumber: 30,
  basicNumberValue: 6,
  ...fields,
});
const document = (items: StockLine[], header: StockHeader = {}) =>
  stockTotals({ header, items, totals: { quantity: 0, amount: 0 } });

test('sums have no noise of binary fractions', () => {
  const items = [
    line({ basicNumber: 0.1, arrivePrice: 1.1 }),
    line({ basicNumber: '0.2', arrivePrice: 1.1 }),
  ];
  expect(document(items).totals).toEqual({ quantity: 0.3, amount: 0.33 });
});

const demands: Demand[] = [
  { field: 'warehouseId1', text: '出库仓库不能为空' },
  { field: 'warehouseId', text: '入库仓库不能为空' },
];
const company = { productionTime: true, batchEnable: true, today: '2026-03-10' };

test.each<[string | undefined, StockLine[], StockHeader?]>([
  ['入库仓库不能为空', [], {}],
  ['请选择产品', []],
  ['请选择产品', [line({ goodsName: '' })]],
  [undefined, [line()]],
  // The same goods, date and batch may stand in two lines.
  [undefined, [line(), line({ key: 'k2' })]],
  ['溪水没有填写数量', [line({ basicNumber: 0.0005 })]],
  ['香醋没有填写批次', [line({ basicNumber: 0 }), line({ goodsName: '香醋', batchEnable: 1 })]],
  ['溪水的生产日期请输入2000-01-01格式的生产日期!', [line({ produceEnable: 1 })]],
  ['溪水生产日期格式不正确', [line({ produceDate: '20220101' })]],
  ['溪水的生产日期不能大于今天！', [line({ produceDate: '2026-03-11' })]],
  [undefined, [line({ produceDate: '2026-03-10' })]],
])('a save says %j', (said, items, header = { warehouseId: 1, warehouseId1: 2 }) => {
  expect(stockProblem(document(items, header), demands, company)?.text).toBe(said);
});

test('a transfer names the documents that it was copied from only where the service did', () => {
  const copied = { reservedStr9: '1', cbList: [{ businessCode: 'XSCK1', businessId: 7, more: 1 }] };
  expect(transferBody(document([line({ barcode: '' })], copied), 5)).toMatchObject({
    id: 5,
    reservedStr6: null,
    reservedStr9: '1',
    copyBusinessVos: [{ businessCode: 'XSCK1', businessId: 7 }],
    totalNumber: 30,
    items: [{ barcode: '', basicUnit: '瓶', batch: null, price: 0 }],
  });
  const fresh = transferBody(document([line()]), 0);
  expect(fresh).not.toHaveProperty('id');
  expect(fresh).not.toHaveProperty('copyBusinessVos');
});

test('a partner goes only with the documents that have one', () => {
  const header = { merchantId: 3, merchantName: '阿娟便利店' };
  expect(movementBody(5, document([], { ...header, subType: 5 }), 0)).toMatchObject(header);
  expect(movementBody(5, document([], { ...header, subType: 3 }), 0)).not.toHaveProperty('merchantId');
  expect(movementBody(6, document([line({ barcode: '' })], { subType: 10 }), 0)).toMatchObject({
    merchantId: null,
    items: [{ barcode: null, brandName: null }],
  });
});

test('copied goods keep their quantity and come once', () => {
  const sold = [
    line({ id: 9, number: 2, basicNumber: 30, produceDate: '2026-01-01' }),
    line({ id: 8, goodsId: 2, number: 12, basicNumber: 12 }),
  ];
  const held = line({ produceDate: '2026-01-01' });
  const [copied, kept] = withSold([held], sold);
  expect(copied).toMatchObject({ id: null, goodsId: 2, basicNumber: 12, number: 1, basicNumberValue: 0 });
  expect(kept).toBe(held);
  expect(withSold([], sold)[0]).toMatchObject({ basicNumber: 30, number: 2, basicNumberValue: 6 });
  const given = line({ basicNumber: 1, produceDate: '2026-01-01', gift: 1, promotionId: 5 });
  expect(withSold([], [...sold, given])).toMatchObject([{ basicNumber: 31 }, { goodsId: 2 }]);
  // Another date is another line.
  expect(withSold([line({ produceDate: '2026-02-01' })], sold)).toHaveLength(3);
});

test('a date brings its stock, and a picked row its own batch', () => {
  const rows = [
    { produceDate: '2026-01-01', batch: 'A', baseNumber: 5 },
    { produceDate: '2026-01-01', batch: 'B', baseNumber: 7 },
  ];
  const dated = line({ sgpbs: rows });
  const taken = (...more: [batches: boolean, row?: (typeof rows)[number]]) => {
    const { baseNumber, batch } = takeStockRow(dated, '2026-01-01', ...more);
    return [baseNumber, batch];
  };
  expect(taken(true)).toEqual([5, 'A']);
  expect(taken(true, rows[1])).toEqual([7, 'B']);
  expect(taken(false)).toEqual([5, '']);
  expect(takeStockRow(dated, '2026', true)).toMatchObject({ produceDate: '2026', baseNumber: 0, batch: '' });
});
