import { getGoodsKeyWithDate } from '@/core/keys';
import type { GoodsLine } from '../lines/goodsLine';

/** What makes two lines the same one. */
export type LineIdentity = (line: GoodsLine) => string;

/** The lines that repeat an earlier one. What a promotion gives can repeat a line, but nothing repeats it. */
export function duplicates(
  lines: readonly GoodsLine[],
  identity: LineIdentity = getGoodsKeyWithDate,
): GoodsLine[] {
  const seen = new Set<string>();
  return lines.filter((line) => {
    const same = identity(line);
    const repeats = seen.has(same);
    if (!(line.gift === 1 && line.giftFrom === 0)) seen.add(same);
    return repeats;
  });
}

export function lastDuplicate(lines: readonly GoodsLine[], identity?: LineIdentity): GoodsLine | undefined {
  return duplicates(lines, identity).at(-1);
}
