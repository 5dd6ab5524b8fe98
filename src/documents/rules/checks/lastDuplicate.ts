import { getGoodsKeyWithDate } from '@/core/keys';
import type { GoodsLine } from '../lines/goodsLine';

/**
 * The last line that repeats an earlier one. Lines without a `key` were made by a promotion: they can repeat a line,
 * but none repeats them.
 */
export function lastDuplicate(
  lines: readonly GoodsLine[],
  identity: (line: GoodsLine) => string = getGoodsKeyWithDate,
): GoodsLine | undefined {
  const seen = new Set<string>();
  let repeated: GoodsLine | undefined;
  for (const line of lines) {
    const same = identity(line);
    if (seen.has(same)) repeated = line;
    if (line.key) seen.add(same);
  }
  return repeated;
}
