import { exact, type NumberLike, numberOf, toFixed } from '@/core/numbers';
import { conversionNumstr, goodsNumStr } from '@/core/units';
import { boxesOf, stockAmount, unitsWhenSold } from '@/documents/rules';
import type { Pair, TicketSettings } from './buildTicket';
import type { TicketLine } from './records';

export const fiveHeads = [['品名(规格)', '条码', '数量', '单价', '金额(元)']] as const;

/** An amount or a price. As text, a 0 keeps its column. */
export function money(value: NumberLike): string {
  return String(toFixed(value));
}

/** A label with its amount, or nothing at all for an amount of 0. */
export function filled(label: string, amount: NumberLike): string {
  return numberOf(amount) ? label + money(amount) : '';
}

/** Two amounts on one line; no line when both are 0. */
export function filledPair(left: string, right: string): Pair[] {
  return left || right ? [[left, right]] : [];
}

/** A line of its own, unless its value is missing. */
export function filledLine(label: string, value: string | null | undefined): Pair[] {
  return value ? [[label, value]] : [];
}

export function sumOf<Line>(lines: readonly Line[], amount: (line: Line) => number): string {
  return money(exact(lines.reduce((sum, line) => sum + amount(line), 0)));
}

/** The first amount less all others. */
export function less(amount: NumberLike, ...others: NumberLike[]): number {
  return toFixed(exact(others.reduce<number>((rest, other) => rest - numberOf(other), numberOf(amount))));
}

/** The goods name with its norms in parentheses, also empty ones. */
export function nameWithNorms({ goodsName, norms }: Pick<TicketLine, 'goodsName' | 'norms'>): string {
  return `${goodsName ?? ''}(${norms ?? ''})`;
}

/** The goods name, with its norms where it has some. */
export function nameAndNorms(line: Pick<TicketLine, 'goodsName' | 'norms'>): string {
  return line.norms ? nameWithNorms(line) : (line.goodsName ?? '');
}

export function saleQuantity(line: TicketLine, { saleNumberMode }: TicketSettings): string {
  return saleNumberMode === 1 ? boxesOf(line) : `${line.number ?? ''}${line.basicUnit ?? ''}`;
}

export function pricePer(price: NumberLike, unit: string | null | undefined): string {
  return `${money(price)}/${unit ?? ''}`;
}

export const saleAmount = (line: TicketLine) => exact(numberOf(line.number) * numberOf(line.reservedNumber5));

export function purchaseQuantity({ numberStr, gus, basicNumber, unit }: TicketLine): string {
  return numberStr || conversionNumstr(gus, basicNumber, unit);
}

export const purchaseAmount = stockAmount;

export const boxes = goodsNumStr;

export const soldBoxes = (lines: readonly TicketLine[]) =>
  boxes(lines.map((line) => ({ ...line, gus: unitsWhenSold(line) })));
