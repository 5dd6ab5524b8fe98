import type { GoodsLine } from '../lines/goodsLine';
import { lacksPrice } from '../lines/lacksPrice';

/** The company's switches and the calendar day against which lines are tested. */
export interface LineContext {
  productionTime: boolean;
  batchEnable: boolean;
  /** yyyy-MM-dd */
  today: string;
}

type LineTest = (line: GoodsLine, context: LineContext) => boolean;

export interface LineCheck {
  fails: LineTest;
  /** Said behind the goods' name. */
  text: string;
}

const smallestQuantity = 0.0001;
const writtenDate = /^\d{4}-(0\d|1[0-2])-([0-2]\d|3[01])$/;
const dayLength = 86_400_000;

export const noQuantity: LineTest = ({ basicNumber }) => !(Number(basicNumber) >= smallestQuantity);

/** `emptyIsFree`: an emptied price is one of 0, which gifts may have. */
export const noPrice =
  (field: 'price' | 'saleUnitPrice' | 'reservedNumber3', { emptyIsFree = false } = {}): LineTest =>
  (line) =>
    lacksPrice(emptyIsFree && line[field] === '' ? 0 : line[field], line);

export const noDate: LineTest = ({ produceDate, produceEnable }, { productionTime }) =>
  !produceDate && productionTime && produceEnable === 1;

export const badDate: LineTest = ({ produceDate }) =>
  Boolean(produceDate) && !writtenDate.test(`${produceDate}`);

export const laterThan =
  (days: number): LineTest =>
  ({ produceDate }, { today }) =>
    Boolean(produceDate) && (Date.parse(`${produceDate}`) - Date.parse(today)) / dayLength > days;

export const noBatch: LineTest = ({ batch, batchEnable }, company) =>
  !batch && company.batchEnable && batchEnable === 1;

/** Every line with goods is tested; its first failing check speaks, and of several bad lines the last one. */
export function checkLines(
  lines: readonly GoodsLine[],
  checks: readonly LineCheck[],
  context: LineContext,
): string | undefined {
  let words: string | undefined;
  for (const line of lines) {
    if (!line.goodsId) continue;
    const failed = checks.find(({ fails }) => fails(line, context));
    if (failed) words = `${line.goodsName}${failed.text}`;
  }
  return words;
}
