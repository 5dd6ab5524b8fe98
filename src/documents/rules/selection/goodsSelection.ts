import { getGoodsKey } from '@/core/keys';
import { numberOf, toFixed } from '@/core/numbers';
import { priceIn } from '../lines/adjustedLine';
import { type GoodsLine, getGoodsDateBatchKey } from '../lines/goodsLine';
import { pricedAt } from '../lines/saleLine';
import {
  badProduceDate,
  checkPrice,
  noQuantityWords,
  repeatedDateWords,
  type UndatedRows,
} from '../quantities/checkRows';
import {
  dateAndBatch,
  type PickedLine,
  type QuantityRow,
  type QuantityShape,
  standsAsHeld,
} from '../quantities/quantityRow';
import { followPrices } from './followPrices';

/** The goods in the quantity pop-up: a copy of its first line, and a row for each of its lines. */
export interface EditedGoods {
  goods: PickedLine;
  rows: QuantityRow[];
}

/** In what the goods pickers of the documents differ. */
export interface SelectionRules {
  shape: QuantityShape;
  /** A line that the page already holds. */
  preloaded: (line: GoodsLine) => GoodsLine;
  /** A goods of the list that was just tapped. */
  newLine: (goods: GoodsLine) => GoodsLine;
  /** The line of a confirmed row. */
  merged: (goods: GoodsLine, row: QuantityRow) => GoodsLine;
  /** The price that the picker's user types; the calling page sets it otherwise. */
  price?: 'saleUnitPrice' | 'priceValue';
  /** Said of a date in another form; nothing where no dates are typed. */
  dateText?: string;
  mayLackDate?: UndatedRows;
}

export interface GoodsSelection {
  /** In the order of the document. */
  lines: readonly PickedLine[];
  /** The lines that the choice began with, at their present prices. */
  opened: readonly PickedLine[];
  /** `getGoodsKey` -> chosen quantity in basic units. */
  totals: Readonly<Record<string, number>>;
  editing?: EditedGoods;
  /** Set while the user is led from one unfinished goods to the next. */
  walking: boolean;
  /** What the last step has to say. */
  notice?: { kind: 'fail' | 'info'; text: string };
  /** The result, once every line passed. */
  done?: GoodsLine[];
}

export type SelectionStep =
  | { type: 'start'; lines: readonly GoodsLine[] }
  | { type: 'reprice'; before: readonly GoodsLine[]; after: readonly GoodsLine[] }
  | { type: 'tap' | 'hold'; goods: GoodsLine }
  | { type: 'confirm'; edited: EditedGoods }
  | { type: 'cancel' | 'dismiss' | 'finish' };

export const noSelection: GoodsSelection = { lines: [], opened: [], totals: {}, walking: false };

const hasQuantity = ({ basicNumber }: QuantityRow) => numberOf(basicNumber) > 0;

export function sumBasic(lines: readonly QuantityRow[]): number {
  return toFixed(lines.reduce((sum, { basicNumber }) => sum + numberOf(basicNumber), 0));
}

function linesOf(lines: readonly PickedLine[], key: string): PickedLine[] {
  return lines.filter((line) => getGoodsKey(line) === key);
}

function started(lines: readonly GoodsLine[], rules: SelectionRules): GoodsSelection {
  const groups = new Map<string, GoodsLine[]>();
  for (const line of lines) {
    const key = getGoodsKey(line);
    const group = groups.get(key);
    if (group) group.push(line);
    else groups.set(key, [line]);
  }
  const opened = lines.map((line) => ({ ...rules.preloaded(line), held: dateAndBatch(line) }));
  return {
    lines: opened,
    opened,
    totals: Object.fromEntries([...groups].map(([key, group]) => [key, sumBasic(group)])),
    walking: false,
  };
}

/** A line with the unit and the price that were set for all rows of its goods. */
function pricedLike(line: PickedLine, before: GoodsLine, after: GoodsLine): PickedLine {
  const { saleUnit, saleUnitPrice, maxUnit, price, priceValue, gus } = after;
  if (saleUnit !== before.saleUnit || saleUnit === line.saleUnit) {
    return { ...line, saleUnit, saleUnitPrice, maxUnit, price, priceValue };
  }
  return pricedAt(line, priceIn(saleUnitPrice, saleUnit, line.saleUnit, gus));
}

/** The goods with another unit or price. */
export function withPrice(edited: EditedGoods, goods: PickedLine, rows: readonly QuantityRow[]): EditedGoods {
  return {
    goods,
    rows: rows.map((row) => (row.line ? { ...row, line: pricedLike(row.line, edited.goods, goods) } : row)),
  };
}

function opened(
  selection: GoodsSelection,
  key: string,
  rules: SelectionRules,
  fault?: string,
): GoodsSelection {
  const lines = linesOf(selection.lines, key);
  const [goods] = lines;
  if (!goods) return selection;
  return {
    ...selection,
    editing: { goods, rows: lines.map((line) => ({ ...rules.shape.rowOf(line), line })) },
    notice: fault ? { kind: 'fail', text: fault } : undefined,
  };
}

/** After the lines of `addKey` and what was added behind them, else at the end. */
function added(selection: GoodsSelection, goods: GoodsLine, rules: SelectionRules, addKey?: string) {
  const { lines, totals } = selection;
  const line: PickedLine = { ...rules.newLine(goods), firstAdd: true };
  const first = lines.findIndex((other) => getGoodsKey(other) === addKey);
  const fresh = lines.filter(({ firstAdd }) => firstAdd).length;
  const place = addKey && first >= 0 ? first + linesOf(lines, addKey).length + fresh : lines.length;
  return {
    ...selection,
    lines: [...lines.slice(0, place), line, ...lines.slice(place)],
    totals: { ...totals, [getGoodsKey(goods)]: toFixed(line.basicNumber) },
  };
}

/** Looked up among the lines as they stood before the step that asks for it. */
function nextUnfinished(lines: readonly PickedLine[], key: string): string | undefined {
  const first = lines.findIndex((line) => getGoodsKey(line) === key);
  const next = lines.find(
    (line, index) => index > first && getGoodsKey(line) !== key && (line.firstAdd || !hasQuantity(line)),
  );
  return next && getGoodsKey(next);
}

function removed(selection: GoodsSelection, key: string, rules: SelectionRules): GoodsSelection {
  const { [key]: _, ...totals } = selection.totals;
  const lines = selection.lines.filter((line) => getGoodsKey(line) !== key);
  const left = { ...selection, lines, totals, editing: undefined };
  const next = selection.editing && nextUnfinished(selection.lines, key);
  if (!next) return left;
  return { ...opened(left, next, rules), notice: { kind: 'info', text: '请设置下一个商品！' } };
}

function confirmed(selection: GoodsSelection, { goods, rows }: EditedGoods, rules: SelectionRules) {
  const key = getGoodsKey(goods);
  const { firstAdd: _, held: __, ...copied } = goods;
  const place = selection.lines.findIndex((line) => getGoodsKey(line) === key);
  const others = selection.lines.filter((line) => getGoodsKey(line) !== key);
  const lines = [
    ...others.slice(0, place),
    ...rows.map(({ line, ...counted }) => {
      if (!line) return rules.merged({ ...copied, id: undefined }, counted);
      const { firstAdd, ...own } = line;
      const unpriced = rules.price && checkPrice(own[rules.price], own);
      return rules.merged(unpriced ? pricedLike(own, goods, goods) : own, counted);
    }),
    ...others.slice(place),
  ];
  const totals = { ...selection.totals, [key]: sumBasic(rows) };
  const changed = { ...selection, lines, totals, editing: undefined };
  const next = selection.walking && nextUnfinished(selection.lines, key);
  return next ? opened(changed, next, rules) : { ...changed, walking: false };
}

/** Why a goods needs the user's hand before the picker can close; empty where its pop-up says enough. */
function lineFault(
  line: PickedLine,
  seen: ReadonlyMap<string, boolean>,
  rules: SelectionRules,
): string | undefined {
  if (line.firstAdd) return hasQuantity(line) ? '请检查数量等信息填写是否正确！' : '';
  const priceFault = rules.price && checkPrice(line[rules.price], line);
  if (priceFault) return priceFault;
  if (!hasQuantity(line)) return noQuantityWords;
  if (rules.dateText === undefined) return undefined;
  if (badProduceDate(line.produceDate)) return rules.dateText;
  const key = getGoodsDateBatchKey(line);
  // What stood there twice before can't be mended here, and stops no other goods.
  const twice = seen.has(key) && !(seen.get(key) && standsAsHeld(line, line));
  return twice ? repeatedDateWords : undefined;
}

function finished(selection: GoodsSelection, rules: SelectionRules): GoodsSelection {
  const seen = new Map<string, boolean>();
  for (const line of selection.lines) {
    const fault = lineFault(line, seen, rules);
    if (fault !== undefined) return opened({ ...selection, walking: true }, getGoodsKey(line), rules, fault);
    seen.set(getGoodsDateBatchKey(line), standsAsHeld(line, line));
  }
  const done = selection.lines.map(({ key, url, imgUrl, firstAdd, held, ...line }): GoodsLine => line);
  return { ...selection, walking: false, done };
}

/** The goods in the quantity pop-up, whatever was typed there, with the prices that the page's lines have now. */
export function repricedGoods(
  { goods, rows }: EditedGoods,
  before: readonly GoodsLine[],
  after: readonly GoodsLine[],
): EditedGoods {
  const follow = (line: PickedLine) => followPrices([line], before, after)[0] ?? line;
  return { goods: follow(goods), rows: rows.map((row) => ({ ...row, line: row.line && follow(row.line) })) };
}

/** Whether closing the picker would lose something. */
export function isChanged({ lines, opened }: GoodsSelection): boolean {
  return JSON.stringify(lines) !== JSON.stringify(opened);
}

function tapped(selection: GoodsSelection, goods: GoodsLine, rules: SelectionRules, addKey?: string) {
  const key = getGoodsKey(goods);
  const total = selection.totals[key];
  if (total === undefined) return added(selection, goods, rules, addKey);
  const [first] = linesOf(selection.lines, key);
  if (total === 0 || first?.firstAdd) return removed(selection, key, rules);
  return opened({ ...selection, walking: false }, key, rules);
}

/** The goods that a picker's user has chosen, after one more step of his. */
export function goodsSelection(
  before: GoodsSelection,
  step: SelectionStep,
  rules: SelectionRules,
  addKey?: string,
): GoodsSelection {
  const selection = { ...before, notice: undefined, done: undefined };
  switch (step.type) {
    case 'start':
      return started(step.lines, rules);
    case 'reprice':
      return {
        ...selection,
        lines: followPrices(selection.lines, step.before, step.after),
        opened: followPrices(selection.opened, step.before, step.after),
      };
    case 'tap':
      return tapped(selection, step.goods, rules, addKey);
    case 'hold': {
      const key = getGoodsKey(step.goods);
      const [first] = linesOf(selection.lines, key);
      return first && !first.firstAdd ? removed(selection, key, rules) : selection;
    }
    case 'confirm':
      return confirmed(selection, step.edited, rules);
    case 'cancel': {
      const goods = selection.editing?.goods;
      if (goods?.firstAdd) return removed(selection, getGoodsKey(goods), rules);
      return { ...selection, editing: undefined };
    }
    case 'dismiss':
      return { ...selection, editing: undefined };
    case 'finish':
      return finished(selection, rules);
  }
}
