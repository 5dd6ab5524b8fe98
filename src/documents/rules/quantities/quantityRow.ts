import type { NumberLike } from '@/core/numbers';
import type { GoodsLine } from '../lines/goodsLine';

/** A goods line on its way through a picker. */
export interface PickedLine extends GoodsLine {
  /** Added in this picker, its quantity not yet confirmed. */
  firstAdd?: boolean;
  /** Its date and batch on the document, where another line may share them already. */
  held?: string;
}

type Counted = Pick<
  GoodsLine,
  | 'produceDate'
  | 'batch'
  | 'baseNumber'
  | 'basicNumber'
  | 'basicNumberValue'
  | 'number'
  | 'numberStr'
  | 'maxUnitNumber'
  | 'saleUnitNumber'
>;

/** One production date and batch of a goods, with its quantity. */
export interface QuantityRow extends Counted {
  /** The line that is counted anew. It keeps its own unit, price and all else that nobody types here. */
  line?: PickedLine;
}

/** The goods as one of its rows counts it. */
export const goodsOf = <Goods extends GoodsLine>(goods: Goods, { line }: QuantityRow) => line ?? goods;

export const dateAndBatch = ({ produceDate, batch }: Pick<QuantityRow, 'produceDate' | 'batch'>) =>
  JSON.stringify([produceDate || '', batch || '']);

/** Whether date and batch are those that the document held before. */
export const standsAsHeld = (row: Pick<QuantityRow, 'produceDate' | 'batch'>, line?: PickedLine) =>
  line?.held === dateAndBatch(row);

/** One of the two counts that make up a quantity. */
export interface QuantityCount {
  /** The unit that is counted; nothing where the goods has no such count. */
  unit: (goods: GoodsLine) => string | null | undefined;
  count: (row: QuantityRow) => NumberLike;
  /** Takes no fractions. */
  whole: (goods: GoodsLine) => boolean;
  typed: (goods: GoodsLine, row: QuantityRow, text: string) => QuantityRow;
}

/** How the quantity of one kind of document is typed and stored. */
export interface QuantityShape {
  rowOf: (line: GoodsLine) => QuantityRow;
  /** A further row. Its empty counts matter: its line is a copy of the goods' first one otherwise. */
  emptyRow: QuantityRow;
  large: QuantityCount;
  small: QuantityCount;
  /** The row with the totals that its line will hold. */
  settled: (goods: GoodsLine, row: QuantityRow) => QuantityRow;
}

/** The whole part of a typed number; empty for what is no number. */
export function wholeCount(text: string): number | '' {
  const count = text.trim() === '' ? Number.NaN : Math.trunc(Number(text));
  return Number.isNaN(count) ? '' : count;
}

/** Empty for a count below zero: nobody counts or moves fewer than no goods. */
export function notNegative<Count extends string | number>(count: Count): Count | '' {
  return Number(count) < 0 ? '' : count;
}

/** The part of a typed text that reads as a number, from its start. */
export function numberText(text: string): string {
  const [number = ''] = /^\s*-?\d*\.?\d*/.exec(text) ?? [];
  return Number.isNaN(Number(number)) ? '' : number.trim();
}
