import { toFixed } from '../../src/core/numbers';
import type { SampleCompany } from '../sample';

/** Goods of one production date and batch in one warehouse. */
export interface StockRow {
  goodsId: number;
  warehouseId: number;
  produceDate: string;
  batch: string;
  /** In the smallest unit. */
  baseNumber: number;
}

type Place = Omit<StockRow, 'baseNumber'>;
/** Lines without a date or a batch have null there, or nothing. */
type Placed = Pick<Place, 'goodsId' | 'warehouseId'> & { produceDate?: string | null; batch?: string | null };

export const placeOf = ({ goodsId, warehouseId, produceDate, batch }: Placed): Place => ({
  goodsId,
  warehouseId,
  produceDate: produceDate ?? '',
  batch: batch ?? '',
});

const keyOf = (row: Placed) => Object.values(placeOf(row)).join();

/** The opening stock and everything that moved since; of some goods, or of all. Rows that ran out are left out. */
export function stockOf(
  { stock, stockMovements }: SampleCompany,
  goodsIds?: ReadonlySet<number>,
): StockRow[] {
  const asked = ({ goodsId }: { goodsId: number }) => !goodsIds || goodsIds.has(goodsId);
  const rows = new Map<string, StockRow>();
  for (const row of stock.filter(asked)) {
    rows.set(keyOf(row), { ...placeOf(row), baseNumber: row.baseNumber });
  }
  for (const move of stockMovements.filter(asked)) {
    const row = rows.get(keyOf(move)) ?? { ...placeOf(move), baseNumber: 0 };
    row.baseNumber = toFixed(row.baseNumber + move.number, 4);
    rows.set(keyOf(move), row);
  }
  return [...rows.values()].filter(({ baseNumber }) => baseNumber !== 0);
}
