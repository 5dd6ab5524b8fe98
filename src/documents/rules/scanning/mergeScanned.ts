import { type GoodsIdentity, getGoodsKeyWithDate } from '@/core/keys';
import { type NumberLike, numberOf, toFixed } from '@/core/numbers';

/** Which line of a page scanned goods belong to. Where the company keeps batches, each batch has a line of its own. */
export const scannedKey = (batches: boolean) => (line: GoodsIdentity & { batch?: string | null }) =>
  getGoodsKeyWithDate(line) + (batches ? `-${line.batch || ''}` : '');

/** 0: first hand-over, which only asks when goods are there already; 1: adds up; 2: replaces. */
export type ScanMode = 0 | 1 | 2;

export interface ScanMerge<Line> {
  mode: ScanMode;
  /** Lines with the same key are one line; called with prepared lines. */
  keyOf: (line: Line) => string;
  /** Gives a scanned line the marks of the page it goes to. */
  prepare: (line: Line) => Line;
  /** Brings the shown counts in line with a quantity that was added up or replaced, on the line as it was `before`. */
  requantify?: (line: Line, before: Line) => Line;
}

/** What a line was given on its page, or by the service when it was stored: the scanner knows only the goods. */
const givenThere = ['id', 'note', 'merchantId', 'merchantName'];

const givenTo = (line: object) =>
  Object.fromEntries(Object.entries(line).filter(([name, value]) => givenThere.includes(name) && value));

/**
 * Puts scanned lines among those of a page: in the place of a line with the same key, else at the end. `ask` holds
 * what the page has of each scanned line, when the user must first choose between adding up and replacing.
 */
export function mergeScanned<Line extends { basicNumber?: NumberLike }>(
  lines: readonly Line[],
  scanned: readonly Line[],
  { mode, keyOf, prepare, requantify = (line) => line }: ScanMerge<Line>,
): { lines: Line[] } | { ask: number[] } {
  const merged = [...lines];
  // A page's line takes one scanned line: two batches of one date must not swallow each other.
  const free = new Map(lines.map((line, index) => [keyOf(line), index] as const).reverse());
  const held = scanned.map((line) => {
    const prepared = prepare(line);
    const key = keyOf(prepared);
    const place = free.get(key);
    const before = place === undefined ? undefined : lines[place];
    if (place === undefined || !before) {
      merged.push(prepared);
      return undefined;
    }
    free.delete(key);
    const earlier = numberOf(before.basicNumber);
    const { basicNumber } = prepared;
    const total = mode === 1 ? toFixed(numberOf(basicNumber) + earlier, 2) : basicNumber;
    merged[place] = requantify({ ...prepared, ...givenTo(before), basicNumber: total }, before);
    return earlier;
  });
  const known = held.some((earlier) => earlier !== undefined);
  return mode === 0 && known ? { ask: held.map((earlier) => earlier ?? 0) } : { lines: merged };
}
