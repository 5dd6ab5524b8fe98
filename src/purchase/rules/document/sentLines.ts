import { linesWithout, type SentLine, type StockLine } from '@/documents/rules';

const ofScreen = [
  'key',
  'otherTie',
  'batchEnable',
  'cateName',
  'produceEnable',
  'baseNumber',
  'purchaseScope',
  'unitType',
  'unitValue',
  'basicNumberValue',
  'gus',
  'priceValue',
  'img',
  'imgUrl',
  'reflash',
];

/** `more`: further fields that one kind of document leaves out. */
export function sentLines(lines: readonly StockLine[], ...more: string[]): SentLine[] {
  return linesWithout(lines, [...ofScreen, ...more]);
}
