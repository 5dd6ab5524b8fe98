import { without } from '@/core/keys';
import type { GoodsLine, StockLine } from '@/documents/rules';

/** A line as sent: all that its goods came with but what belongs to the screen. */
export interface SentLine extends Pick<GoodsLine, 'goodsId' | 'goodsName'> {
  [field: string]: unknown;
}

/** Lines without goods are not sent. */
export function linesWithout(lines: readonly StockLine[], fields: readonly string[]): SentLine[] {
  return lines
    .filter(({ goodsId }) => goodsId)
    .map((line) => ({ ...without(line, fields), goodsId: line.goodsId, goodsName: line.goodsName }));
}

const ofScreen = [
  'key',
  'formerTie',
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
