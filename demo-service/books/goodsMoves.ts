import { numberOf } from '../../src/core/numbers';
import type { GoodsLine } from '../../src/documents/rules';
import type { SampleCompany } from '../sample';
import { isPosted, kindOf } from './kinds';
import { byGoods, isAt, placeOf, type StockRow, stockOf } from './stock';
import type { BookDocument, StockMovement } from './types';

type Move = Omit<StockMovement, 'documentId'>;

type Shelf = { -readonly [Field in keyof StockRow]: StockRow[Field] }[];

/** The stock of some goods, to take from: the oldest first. */
function shelves(company: SampleCompany, lines: readonly GoodsLine[]): Map<number, Shelf> {
  const rows = stockOf(company, new Set(lines.map(({ goodsId }) => goodsId)));
  return byGoods(rows.map((row) => ({ ...row })).sort((a, b) => a.produceDate.localeCompare(b.produceDate)));
}

/** Goods that leave without a date or a batch are taken from what matches. */
function take(stock: ReadonlyMap<number, Shelf>, warehouseId: number, line: GoodsLine): Move[] {
  const { goodsId, produceDate, batch } = line;
  const matching = (stock.get(goodsId) ?? []).filter(
    (row) =>
      row.warehouseId === warehouseId &&
      row.baseNumber > 0 &&
      (!produceDate || row.produceDate === produceDate) &&
      (!batch || row.batch === batch),
  );
  let left = numberOf(line.basicNumber);
  const moves = matching.map((row) => {
    const number = Math.min(left, row.baseNumber);
    left -= number;
    row.baseNumber -= number;
    return { ...placeOf(row), number: -number };
  });
  const missing = { ...placeOf({ ...line, warehouseId }), number: -left };
  return [...moves, missing].filter(({ number }) => number);
}

/** What a document takes from a warehouse and puts into one. */
export function goodsMoves(company: SampleCompany, { kind, lines, ...header }: BookDocument): Move[] {
  const { leaves, enters } = kindOf({ kind });
  const source = leaves && numberOf(header[leaves] as number);
  const target = enters && numberOf(header[enters] as number);
  if (!source) {
    const entered = (line: GoodsLine) => ({
      ...placeOf({ ...line, warehouseId: target ?? 0 }),
      number: numberOf(line.basicNumber),
    });
    return target ? lines.map(entered) : [];
  }
  const stock = shelves(company, lines);
  const taken = lines.flatMap((line) => take(stock, source, line));
  // Goods that change their warehouse keep their dates and batches.
  const brought = taken.map((move) => ({ ...move, warehouseId: target ?? 0, number: -move.number }));
  return target ? [...taken, ...brought] : taken;
}

/** The stock without what documents on their way will take from it. */
export function availableStock(company: SampleCompany, goodsIds?: ReadonlySet<number>): StockRow[] {
  const waiting = company.documents.flatMap((document) => {
    const { leaves } = kindOf(document);
    const warehouse = leaves && numberOf(document[leaves] as number);
    if (!warehouse || document.status < 2 || isPosted(document)) return [];
    return document.lines.map((line) => ({ line, warehouse }));
  });
  const stock = shelves(
    company,
    waiting.map(({ line }) => line),
  );
  for (const { line, warehouse } of waiting) take(stock, warehouse, line);
  const left = (row: StockRow) => stock.get(row.goodsId)?.find((one) => isAt(one, row)) ?? row;
  return stockOf(company, goodsIds)
    .map(left)
    .filter(({ baseNumber }) => baseNumber !== 0);
}
