import { numberOf, toFixed } from '@/core/numbers';
import { type GoodsLine, lineAmount } from '@/documents/rules';

export interface OrderLines {
  sales: GoodsLine[];
  gifts: GoodsLine[];
  returns: GoodsLine[];
  returnTotal: number;
}

/** The lines of an order by what they are. */
export function orderLines(lines: readonly GoodsLine[]): OrderLines {
  const of = (kind: number) => lines.filter(({ gift }) => gift === kind);
  const returns = of(2);
  const returnTotal = toFixed(returns.reduce((sum, line) => sum + numberOf(lineAmount(line)), 0));
  return { sales: of(0), gifts: of(1), returns, returnTotal };
}
