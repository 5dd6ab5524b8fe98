import { readProduceDate } from '@/core/dates';
import { numberOf } from '@/core/numbers';
import { type StockBatch, sheetItemValueChange } from '@/core/units';
import type { GoodsLine } from '../lines/goodsLine';
import type { QuantityRow } from './quantityRow';

type DateFields = Pick<QuantityRow, 'produceDate' | 'batch' | 'baseNumber'>;

/** What a row takes from the stock batch of the date that was typed for it. */
export function typedDate(row: DateFields, goods: GoodsLine, text: string, batches: boolean): DateFields {
  const produceDate = readProduceDate(text).text;
  // A digit too many leaves the batch that was picked: several may share a date.
  if (produceDate === row.produceDate) return row;
  const fields: DateFields = { produceDate };
  if (!goods.sgpbs?.length) return fields;
  const found = goods.sgpbs.find((batch) => readProduceDate(batch.produceDate).text === produceDate);
  fields.baseNumber = found?.baseNumber || '0';
  if (batches) fields.batch = found?.batch ?? '';
  return fields;
}

/** What a row takes from the batch that was picked for it; a missing field leaves the row's own. */
export function pickedBatch(
  { produceDate, batch, baseNumber }: StockBatch,
  { batches, stock }: { batches: boolean; stock: boolean | 'aboveZero' },
): DateFields {
  const fields: DateFields = { produceDate: produceDate ?? '' };
  if (batches) fields.batch = batch ?? '';
  if (stock === true || (stock === 'aboveZero' && numberOf(baseNumber) > 0)) {
    fields.baseNumber = baseNumber || '0';
  }
  return fields;
}

/** A line with the batch that was picked for it. Several may share one date, and a typed date means the first of them. */
export function takenFrom(line: GoodsLine, { produceDate, batch, baseNumber }: StockBatch): GoodsLine {
  return {
    ...line,
    produceDate: readProduceDate(produceDate).text,
    batch: batch ?? '',
    baseNumber: baseNumber ?? '',
  };
}

/** A line whose date was typed. A typed batch stays where there is no stock in which another could be found. */
export function withDate<Line extends GoodsLine>(line: Line, text: string): Line {
  const dated = sheetItemValueChange(line, text, 'produceDate');
  if (dated.produceDate === line.produceDate) return line;
  return line.sgpbs?.length ? dated : { ...dated, batch: line.batch, baseNumber: line.baseNumber };
}
