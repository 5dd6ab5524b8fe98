import { toFixed } from '../../src/core/numbers';
import type { SampleCompany } from '../sample';
import type { StockMovement } from './types';

/** Goods of one production date and batch in one warehouse. */
export interface StockRow {
  readonly goodsId: number;
  readonly warehouseId: number;
  readonly produceDate: string;
  readonly batch: string;
  /** In the smallest unit. */
  readonly baseNumber: number;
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

export const isAt = (a: Place, b: Place) =>
  a.warehouseId === b.warehouseId && a.produceDate === b.produceDate && a.batch === b.batch;

export function byGoods<Row extends { goodsId: number }>(rows: readonly Row[]): Map<number, Row[]> {
  const groups = new Map<number, Row[]>();
  for (const row of rows) {
    const group = groups.get(row.goodsId);
    if (group) group.push(row);
    else groups.set(row.goodsId, [row]);
  }
  return groups;
}

type Opening = SampleCompany['stock'];
/** All companies share the opening stock; a large one is sorted out once. */
const openings = new WeakMap<Opening, Map<number, StockRow[]>>();

/** What lies in one place is one row, in however many deliveries it came. */
function inPlaces(rows: readonly StockRow[]): StockRow[] {
  const places = new Map<string, StockRow>();
  for (const row of rows) {
    const place = placeOf(row);
    const key = Object.values(place).join();
    const baseNumber = toFixed((places.get(key)?.baseNumber ?? 0) + row.baseNumber, 4);
    places.set(key, { ...place, baseNumber });
  }
  return [...places.values()];
}

function openingOf(stock: Opening) {
  const known = openings.get(stock) ?? byGoods(inPlaces(stock));
  openings.set(stock, known);
  return known;
}

function moved(rows: readonly StockRow[], moves: readonly StockMovement[]): StockRow[] {
  const now = [...rows];
  for (const move of moves) {
    const found = now.findIndex((row) => isAt(row, move));
    const place = found < 0 ? now.length : found;
    const baseNumber = toFixed((now[place]?.baseNumber ?? 0) + move.number, 4);
    now[place] = { ...placeOf(move), baseNumber };
  }
  return now.filter(({ baseNumber }) => baseNumber !== 0);
}

/** The opening stock and everything that moved since; of some goods, or of all. Rows that ran out are left out. */
export function stockOf(
  { stock, stockMovements }: SampleCompany,
  goodsIds?: ReadonlySet<number>,
): StockRow[] {
  const opening = openingOf(stock);
  const movements = byGoods(stockMovements);
  const asked = goodsIds ?? new Set([...opening.keys(), ...movements.keys()]);
  return [...asked].flatMap((goodsId) => {
    const rows = opening.get(goodsId) ?? [];
    const moves = movements.get(goodsId);
    return moves ? moved(rows, moves) : rows;
  });
}
