import {
  checkLines,
  fewerThan,
  type LineCheck,
  type LineContext,
  type Speaker,
  type WrongLines,
  wrongLines,
} from '../checks/checkLines';
import type { StockLine } from '../lines/goodsLine';
import { linesWithout, type SentLine } from '../lines/sentLines';

/** In what the documents differ that order from several suppliers at once. */
export interface SuppliedRules {
  /** Said while there are no goods. */
  empty: string;
  /** What a line must have between its supplier and its quantity. */
  check: LineCheck;
  speaks: Speaker;
  /** Fields that only this document leaves out. */
  unsent?: readonly string[];
}

/** A line names its supplier as soon as the list of suppliers has told who he is. */
export function withSupplier(
  line: StockLine,
  suppliers: readonly { id?: number; name?: string }[],
): StockLine {
  if (line.merchantName) return line;
  const merchantName = suppliers.find(({ id }) => id === line.merchantId)?.name;
  return merchantName ? { ...line, merchantName } : line;
}

const checksOf = ({ check }: SuppliedRules): readonly LineCheck[] => [
  { fails: ({ merchantName }) => !merchantName, text: '没有选供货商!' },
  check,
  { fails: fewerThan(0.001), text: '没有数量' },
];

export function suppliedProblem(
  lines: readonly StockLine[],
  company: LineContext,
  rules: SuppliedRules,
): string | undefined {
  if (!lines.some(({ goodsId }) => goodsId)) return rules.empty;
  return checkLines(lines, checksOf(rules), company, rules.speaks);
}

/** Here the same goods may come twice, from two suppliers. */
export const wrongSupplied = (
  lines: readonly StockLine[],
  company: LineContext,
  rules: SuppliedRules,
): WrongLines => wrongLines([lines], checksOf(rules), company, ({ key = '' }) => key);

const ofScreen = [
  'key',
  'cateName',
  'value',
  'label',
  'purchaseScope',
  'copId',
  'orientId',
  'id',
  'unitType',
  'unitValue',
  'basicNumberValue',
  'gus',
  'priceValue',
  'code',
  'note',
  'number',
];

export const suppliedBody = (lines: readonly StockLine[], { unsent = [] }: SuppliedRules): SentLine[] =>
  linesWithout(lines, [...ofScreen, ...unsent]);
