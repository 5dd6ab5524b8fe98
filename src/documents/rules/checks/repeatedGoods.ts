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

/** Says so where lines repeat one another; `group` names their list: "销售商品:". */
export function repeatedGoods(
  group: string,
  lines: readonly GoodsLine[],
  identity?: LineIdentity,
): string | undefined {
  const last = duplicates(lines, identity).at(-1);
  return last && `${group}${last.goodsName}有重复,请处理!`;
}
