import { getGoodsKeyWithDate } from '@/core/keys';
import type { GoodsLine } from '../lines/goodsLine';
import { lacksPrice } from '../lines/linePrice';

/** The company's switches and the calendar day against which lines are tested. */
export interface LineContext {
  productionTime: boolean;
  batchEnable: boolean;
  /** yyyy-MM-dd */
  today: string;
}

export type LineTest = (line: GoodsLine, context: LineContext) => boolean;

export interface LineCheck {
  fails: LineTest;
  /** Said behind the goods' name. */
  text: string;
}

const writtenDate = /^\d{4}-(0\d|1[0-2])-([0-2]\d|3[01])$/;
const dayLength = 86_400_000;

export const fewerThan =
  (smallest: number): LineTest =>
  ({ basicNumber }) =>
    !(Number(basicNumber) >= smallest);

export const noQuantity = fewerThan(0.0001);

/** `emptyIsFree`: an emptied price is one of 0, which gifts may have. */
export const noPrice =
  (field: 'price' | 'saleUnitPrice' | 'reservedNumber3', { emptyIsFree = false } = {}): LineTest =>
  (line) =>
    lacksPrice(emptyIsFree && line[field] === '' ? 0 : line[field], line);

export const needsDate: LineTest = ({ produceEnable }, { productionTime }) =>
  productionTime && Number(produceEnable) === 1;

export const noDate: LineTest = (line, company) => !line.produceDate && needsDate(line, company);

export const badDate: LineTest = ({ produceDate }) =>
  Boolean(produceDate) && !writtenDate.test(`${produceDate}`);

export const laterThan =
  (days: number): LineTest =>
  ({ produceDate }, { today }) =>
    Boolean(produceDate) && (Date.parse(`${produceDate}`) - Date.parse(today)) / dayLength > days;

export const needsBatch: LineTest = ({ batchEnable }, company) =>
  company.batchEnable && Number(batchEnable) === 1;

export const noBatch: LineTest = (line, company) => !line.batch && needsBatch(line, company);

/** The lines that can't be saved, each with what is wrong: its first failing check. */
function failingLines(
  lines: readonly GoodsLine[],
  checks: readonly LineCheck[],
  context: LineContext,
): [GoodsLine, string][] {
  return lines.flatMap((line) => {
    const failed = line.goodsId ? checks.find(({ fails }) => fails(line, context)) : undefined;
    return failed ? [[line, failed.text]] : [];
  });
}

/** Which of several bad lines the user is told of. */
export type Speaker = 'first' | 'last';

/** What is said of the lines that can't be saved. */
export function checkLines(
  lines: readonly GoodsLine[],
  checks: readonly LineCheck[],
  context: LineContext,
  speaks: Speaker = 'last',
): string | undefined {
  const spoken = failingLines(lines, checks, context).at(speaks === 'first' ? 0 : -1);
  return spoken && `${spoken[0].goodsName}${spoken[1]}`;
}

/** What is wrong with single lines, as their cards tell it. */
export type WrongLines = ReadonlyMap<GoodsLine, string>;

/**
 * Every line that stops a save, not only the one that speaks. `groups`: lists within which no line may repeat another;
 * `held`: see `duplicates`.
 */
export function wrongLines(
  groups: readonly (readonly GoodsLine[])[],
  checks: readonly LineCheck[],
  context: LineContext,
  identity: LineIdentity = getGoodsKeyWithDate,
  held?: readonly GoodsLine[],
): WrongLines {
  const repeated = groups.flatMap((lines) => {
    const twice = new Set(duplicates(lines, identity, held).map(identity));
    return lines.filter((line) => twice.has(identity(line)));
  });
  return new Map([
    ...repeated.map((line): [GoodsLine, string] => [line, '有重复,请处理!']),
    // The words go on from the goods' name, which the card says already.
    ...failingLines(groups.flat(), checks, context).map(([line, words]): [GoodsLine, string] => [
      line,
      words.replace(/^的/, ''),
    ]),
  ]);
}

/** What makes two lines the same one. */
type LineIdentity = (line: GoodsLine) => string;

/**
 * The lines that repeat an earlier one. What a promotion gives can repeat a line, but nothing repeats it. As many alike
 * as the document was stored with (`held`) may stay.
 */
function duplicates(
  lines: readonly GoodsLine[],
  identity: LineIdentity = getGoodsKeyWithDate,
  held: readonly GoodsLine[] = [],
): GoodsLine[] {
  const seen = new Map<string, number>();
  const timesSeen = (same: string) => seen.get(same) ?? 0;
  for (const same of held.length > 0 ? duplicates(held, identity).map(identity) : []) {
    seen.set(same, timesSeen(same) - 1);
  }
  return lines.filter((line) => {
    const same = identity(line);
    const repeats = timesSeen(same) > 0;
    if (!(line.gift === 1 && line.giftFrom === 0)) seen.set(same, timesSeen(same) + 1);
    return repeats;
  });
}

/** Says so where lines repeat one another; `group` names their list: "销售商品:". */
export function repeatedGoods(
  group: string,
  lines: readonly GoodsLine[],
  identity?: LineIdentity,
  held?: readonly GoodsLine[],
): string | undefined {
  const last = duplicates(lines, identity, held).at(-1);
  return last && `${group}${last.goodsName}有重复,请处理!`;
}
