import { shares, wholeShares } from './commission';
import { dayColumns, inOrder, percent, type SortedColumn, salesmanTotals } from './dailyReport';
import { stockTotal } from './stockTotal';

test('the margin of all salesmen is the mean of theirs, zero included', () => {
  const rows = [
    { totalSale: '100.1', totalGrossMargin: 0.2, customerNumber: 2 },
    { totalSale: 200.2, totalGrossMargin: 0, customerNumber: '1' },
    { totalGrossMargin: 0.4 },
  ];
  const totals = salesmanTotals(rows);
  expect(totals).toMatchObject({ sale: 300.3, returned: 0, orders: 3 });
  expect(totals.margin).toBeCloseTo(20);
  expect(totals.perOrder).toBe(100.1);
  expect(salesmanTotals([{ totalSale: 5 }]).perOrder).toBe(0);
  expect(salesmanTotals([]).margin).toBe(0);
});

test('a margin in percent is rounded as it was sent', () => {
  expect([0.10085, '0.25', undefined].map(percent)).toEqual([10.09, 25, 0]);
});

test.each<[SortedColumn['sort'], string[]]>([
  ['', ['麦原', '溪澄', '豆野', '茶陌']],
  ['down', ['豆野', '溪澄', '麦原', '茶陌']],
  ['up', ['茶陌', '麦原', '溪澄', '豆野']],
])('brands by their profit, order "%s"', (sort, names) => {
  const rows = [
    { brandName: '麦原', sale: 1, gross: '9' },
    { brandName: '溪澄', sale: 2, gross: 10 },
    { brandName: '豆野', sale: 3, gross: '100' },
    { brandName: '茶陌', sale: 4 },
  ];
  const columns = dayColumns.brands.map((one) => (one.column === 'gross' ? { ...one, sort } : one));
  expect(inOrder(rows, columns).map(({ brandName }) => brandName)).toEqual(names);
  expect(rows[0]?.brandName).toBe('麦原');
});

test('salesman and company share what one of them leaves', () => {
  expect([30, 12.5, undefined].map(wholeShares)).toEqual(['30:70', '12.5:88', ':100']);
  expect([30, '12.5', undefined].map(shares)).toEqual(['30:70', '12.5:87.5', '0:100']);
});

test('decimal texts are added, not joined; without one of them there is no total', () => {
  expect(stockTotal('10', 5, '3')).toBe(18);
  expect(stockTotal('0.1', '0.2', 0)).toBe(0.3);
  expect(stockTotal(undefined, 5, 3)).toBe(0);
  expect(stockTotal('unknown', 5, 3)).toBe(0);
});
