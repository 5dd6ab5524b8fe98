import { equal, exact, floatEq2, floatEq4, type NumberLike, numberOf } from '@/core/numbers';
import type { GoodsLine, SaleLine, StockLine } from '../lines/goodsLine';

interface LineSums {
  /** In basic units. */
  quantity: number;
  amount: number;
}

/** A sold line is worth its count of sale units times the price of one. */
export function saleAmount(line: SaleLine): number {
  return exact(numberOf(line.number) * numberOf(line.saleUnitPrice));
}

/** A bought line is worth its basic units times the price of one. */
export function stockAmount(line: Pick<StockLine, 'basicNumber' | 'price'>): number {
  return exact(numberOf(line.basicNumber) * numberOf(line.price));
}

/** In a price adjustment a line is worth only what its price changed by. */
export function priceChange(line: SaleLine): number {
  return exact(numberOf(line.number) * (numberOf(line.saleUnitPrice) - numberOf(line.reservedNumber3)));
}

/** Lines say themselves what they are worth: a sold line is counted otherwise than a bought one. */
export function sumLines<Line extends GoodsLine>(
  lines: readonly Line[],
  worth: (line: Line) => number,
): LineSums {
  let quantity = 0;
  let amount = 0;
  for (const line of lines) {
    quantity += numberOf(line.basicNumber);
    amount += worth(line);
  }
  return { quantity: exact(quantity), amount: exact(amount) };
}

/**
 * Whether a stored document costs what its lines come to; the service may have cut their prices to four digits. Who may not
 * see prices changes quantities without their amount: that is worked out anew for the next one who may.
 */
export const costsItsLines = ({ quantity, amount }: LineSums, totalAmount: NumberLike): boolean =>
  equal(amount, totalAmount, floatEq2 + quantity * floatEq4);
