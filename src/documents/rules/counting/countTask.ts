import type { NumberLike } from '@/core/numbers';

export const taskStates = { beingSetUp: 1, counting: 2, done: 3 } as const;
/** A free count takes whatever lies there; all others count the goods of a unit. */
export const freeCount = 2;

/** What one worker has to count. */
export interface StockTakingTask {
  id: number;
  /** That of the stock take. */
  code?: string;
  inventoryType?: number;
  /** A value of `taskStates`. */
  status?: number;
  /** The pass of the count, 1 to 3. */
  times?: number;
  createdTime?: string;
  warehouseId?: number;
  warehouseName?: string;
  inventoryUnitName?: string;
  chargerName?: string;
  workerName?: string;
}

/** Counts take the place of those that are stored and may be sent again, but a pass must not end twice. */
export const endsPass = ({ status }: { status: number }) => status === taskStates.done;

/** One row of a count as the service takes it. */
export interface SentCount {
  goodsId: number;
  produceDate?: string | null;
  batch?: string | null;
  /** In basic units; a row that nobody has counted has none. */
  inventory?: NumberLike;
  note?: string | null;
  /** The row of the books that was counted. */
  stockItemId?: number | '' | null;
}

export interface SentCounts {
  taskId: number;
  /** A value of `taskStates`: `done` also ends the task. */
  status: number;
  items: readonly SentCount[];
}

/** The whole count of a task, or its beginning. */
export interface CountQuery {
  id: number;
  currentPage: 1;
  pageSize: number;
}

/** The lines whose goods a keeper looks for. */
export function findLines<Line extends { goodsName?: string | null; barcode?: string | null }>(
  lines: readonly Line[],
  typed: string,
): readonly Line[] {
  const wanted = typed.trim();
  if (!wanted) return lines;
  return lines.filter(({ goodsName, barcode }) => goodsName?.includes(wanted) || barcode?.includes(wanted));
}
