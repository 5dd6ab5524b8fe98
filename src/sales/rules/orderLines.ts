import { numberOf, toFixed } from '@/core/numbers';
import { type SaleLine, saleAmount, sumLines } from '@/documents/rules';

export interface OrderLines {
  sales: SaleLine[];
  gifts: SaleLine[];
  returns: SaleLine[];
  returnTotal: number;
}

/** The lines of an order by what they are. */
export function orderLines(lines: readonly SaleLine[]): OrderLines {
  const of = (kind: number) => lines.filter(({ gift }) => numberOf(gift) === kind);
  const returns = of(2);
  const returnTotal = toFixed(sumLines(returns, saleAmount).amount);
  return { sales: of(0), gifts: of(1), returns, returnTotal };
}
