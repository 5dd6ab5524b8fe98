import type { StockBatch } from '@/core/units';
import type { StockLine } from '@/documents/rules';

/**
 * A production date brings the stock of that date into its line, and the batch where the company keeps batches. Of
 * several batches of one date a typed date means the first; one that was picked comes with its `row`.
 */
export function takeStockRow(
  line: StockLine,
  produceDate: string,
  batches: boolean,
  row: StockBatch | undefined = line.sgpbs?.find((one) => (one.produceDate || '') === produceDate),
): StockLine {
  return { ...line, produceDate, baseNumber: row?.baseNumber || 0, batch: (batches && row?.batch) || '' };
}
