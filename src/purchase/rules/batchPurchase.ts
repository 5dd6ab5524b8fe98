import { checkLines, type LineCheck, type LineContext, type StockLine, wrongLines } from '@/documents/rules';
import { linesWithout, type SentLine } from './sentLines';

interface Supplier {
  id?: number;
  name?: string;
}

/** Goods bought from several suppliers at once. */
export interface BatchPurchase {
  header: object;
  lines: StockLine[];
}

/** A line names its supplier as soon as the list of suppliers has told who he is. */
export function withSupplier(line: StockLine, suppliers: readonly Supplier[]): StockLine {
  if (line.merchantName) return line;
  const merchantName = suppliers.find(({ id }) => id === line.merchantId)?.name;
  return merchantName ? { ...line, merchantName } : line;
}

const lineChecks: readonly LineCheck[] = [
  { fails: ({ merchantName }) => !merchantName, text: '没有选供货商!' },
  // An order with goods for nothing could not be changed later.
  { fails: ({ price }) => !(Number(price) > 0), text: '没有价格!' },
  { fails: ({ basicNumber }) => !(Number(basicNumber) >= 0.001), text: '没有数量' },
];

export function batchProblem({ lines }: BatchPurchase, company: LineContext): string | undefined {
  if (!lines.some(({ goodsId }) => goodsId)) return '没有商品';
  return checkLines(lines, lineChecks, company);
}

/** Here the same goods may come twice, from two suppliers. */
export const wrongInBatch = ({ lines }: BatchPurchase, company: LineContext) =>
  wrongLines([lines], lineChecks, company, ({ key = '' }) => key);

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

export const batchBody = ({ lines }: BatchPurchase): SentLine[] => linesWithout(lines, ofScreen);
