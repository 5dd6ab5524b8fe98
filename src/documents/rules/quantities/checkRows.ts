import { datePattern } from '@/core/dates';
import { type NumberLike, numberOf } from '@/core/numbers';
import type { GoodsLine } from '../lines/goodsLine';
import { lacksPrice } from '../lines/linePrice';
import { dateAndBatch, type QuantityRow, standsAsHeld } from './quantityRow';

const ownForm = (form: string) => `生产日期格式错误！请输入${form}格式的生产日期!`;

/** How the date's form is told; it differs by document. */
export const dateWords = {
  dashed: ownForm('2022-01-01'),
  both: ownForm('20220101或2022-01-01'),
} as const;

export const noQuantityWords = '请输入数量！';

export function badProduceDate(produceDate: string | null | undefined): boolean {
  return Boolean(produceDate) && !datePattern.test(`${produceDate}`);
}

export function checkPrice(price: NumberLike, goods: Pick<GoodsLine, 'gift'>): string | undefined {
  return lacksPrice(price, goods) ? '请输入价格！' : undefined;
}

/** Which rows of one goods may go without a production date: any but not all of them, or only the first. */
export type UndatedRows = 'notAll' | 'first';

export const repeatedDateWords = '生产日期重复，请修改!';
const undatedWords = '生产日期不能全部为空，请填写！';

const lacksQuantity = ({ basicNumber }: QuantityRow) => !(numberOf(basicNumber) > 0);

/**
 * What is wrong with the rows of one goods, the first fault first. Dates that the document held before are no fault of
 * whoever only counts; without a `dateText` none can be typed.
 */
export function checkRows(
  rows: readonly QuantityRow[],
  dateText?: string,
  mayLackDate: UndatedRows = 'notAll',
): string | undefined {
  if (dateText === undefined) return rows.some(lacksQuantity) ? noQuantityWords : undefined;
  const onlyFirst = mayLackDate === 'first';
  const seen = new Map<string, boolean>();
  for (const [index, row] of rows.entries()) {
    const { produceDate } = row;
    const held = standsAsHeld(row, row.line);
    if (lacksQuantity(row)) return noQuantityWords;
    if (badProduceDate(produceDate)) return dateText;
    if (onlyFirst && index > 0 && !produceDate && !held) return undatedWords;
    const dated = dateAndBatch(row);
    if (seen.has(dated) && !(held && seen.get(dated)))
      return onlyFirst ? repeatedDateWords : '生产日期不可重复，不可全部为空!';
    seen.set(dated, held);
  }
  const undated = rows.every(({ produceDate }) => !produceDate) && ![...seen.values()].every(Boolean);
  return undated && rows.length > 1 ? undatedWords : undefined;
}
