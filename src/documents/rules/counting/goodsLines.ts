import type { NumberLike } from '@/core/numbers';
import { conversionNumstr, getLargeAndLittleNumber } from '@/core/units';
import { type CountedEntry, type CountKind, isCounted, keyFlag, preparedCount } from '../datedRows/counting';

/** Goods of a task, of one production date and batch. */
export interface TaskLine extends CountedEntry {
  note?: string | null;
  type?: number | null;
}

const isSameGoods = (a: TaskLine, b: TaskLine) => a.goodsId === b.goodsId;

/** What stays chosen when a line is counted or taken back: usually all lines of its goods go together. */
const without = (chosen: readonly TaskLine[], line: TaskLine, { singly }: CountKind) =>
  chosen.filter((one) => (singly ? one.key !== line.key : !isSameGoods(one, line)));

export function toggleLine(chosen: readonly TaskLine[], line: TaskLine, kind: CountKind): TaskLine[] {
  return chosen.some(({ key }) => key === line.key) ? without(chosen, line, kind) : [...chosen, line];
}

/** Whether a line shows that its goods will be counted. */
export const isMarked = (chosen: readonly TaskLine[], line: TaskLine, { singly }: CountKind) =>
  chosen.some((one) => (singly ? isSameGoods(one, line) : one.key === line.key));

/** All lines of the first chosen goods, and what stays chosen: a single line until it was counted or passed over. */
export function nextGoods(
  chosen: readonly TaskLine[],
  lines: readonly TaskLine[],
  kind: CountKind,
): { entries?: TaskLine[]; chosen: TaskLine[] } {
  const [first] = chosen;
  if (!first) return { chosen: [] };
  // The list may have been loaded again since the tap.
  const goods = lines.find(({ key }) => key === first.key) ?? first;
  const entries = lines.filter((line) => isSameGoods(line, goods)).map((line) => preparedCount(line, kind));
  return { entries, chosen: kind.singly ? [...chosen] : without(chosen, goods, kind) };
}

/** Nobody has counted it, and the books are known to have none: those who count may not be told the stock. */
const isMissing = (entry: TaskLine) =>
  !isCounted(entry) && (entry.stock ?? '') !== '' && Number(entry.stock) === 0;

/** What is stored of the entries of one goods. */
export const countsOf = (entries: readonly TaskLine[], { zeroWithoutStock }: CountKind): TaskLine[] =>
  entries
    .map((entry) => (zeroWithoutStock && isMissing(entry) ? { ...entry, inventory: 0 } : entry))
    .filter(isCounted);

export function sentLine(line: TaskLine) {
  const { batch, unit, stockItemId, goodsId, inventory, note, stock, produceDate, type } = line;
  return {
    batch,
    unit,
    stockItemId,
    goodsId,
    inventory,
    note,
    stock,
    produceDate,
    type,
    keyFlag: keyFlag(line),
  };
}

/** Saved lines take the place of those with the same key; new ones follow the goods that they were saved with. */
export function mergeSaved(
  lines: readonly TaskLine[],
  saved: readonly TaskLine[],
  keyOf: (line: TaskLine) => string | undefined,
): TaskLine[] {
  const merged = [...lines];
  const placeOf = (line?: TaskLine) =>
    line ? merged.findIndex((other) => keyOf(other) === keyOf(line)) : -1;
  const first = placeOf(saved[0]);
  saved.forEach((line, index) => {
    const place = placeOf(line);
    if (place >= 0) merged[place] = line;
    else merged.splice(first < 0 ? merged.length : first + index, 0, line);
  });
  return merged;
}

const quantity = ({ gus, unit }: TaskLine, number: NumberLike, text: string) =>
  Number(number) ? ((gus?.length ?? 0) > 1 ? text : `${number}${unit ?? ''}`) : `0${unit ?? ''}`;

export function taskCountText(line: TaskLine, { blanks }: CountKind): string {
  if (!isCounted(line)) return blanks ? '' : '待盘';
  return quantity(line, line.inventory, conversionNumstr(line.gus, line.inventory, line.unit));
}

export function stockText(line: TaskLine, { blanks }: CountKind): string {
  const { gus, unit, stock } = line;
  if (blanks && (stock ?? '') === '') return '';
  return quantity(line, stock, getLargeAndLittleNumber({ gus, unit, basicNumber: stock }).numberStr);
}
