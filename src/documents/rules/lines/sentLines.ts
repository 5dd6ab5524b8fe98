import { without } from '@/core/keys';
import type { GoodsLine } from './goodsLine';

/** A line as sent: all that its goods came with but what belongs to the screen. */
export interface SentLine extends Pick<GoodsLine, 'goodsId' | 'goodsName'> {
  [field: string]: unknown;
}

/** Lines without goods are not sent. */
export function linesWithout(lines: readonly GoodsLine[], fields: readonly string[]): SentLine[] {
  return lines
    .filter(({ goodsId }) => goodsId)
    .map((line) => ({ ...without(line, fields), goodsId: line.goodsId, goodsName: line.goodsName }));
}
