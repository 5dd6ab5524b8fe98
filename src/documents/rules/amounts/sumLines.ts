import { numberOf } from '@/core/numbers';
import type { GoodsLine } from '../lines/goodsLine';

interface LineSums {
  /** In basic units. */
  quantity: number;
  amount: number;
}

/** A line is worth its count of sale units times the price of one. */
export function lineAmount(line: GoodsLine): number {
  return numberOf(line.number) * numberOf(line.saleUnitPrice);
}

/** In a price adjustment a line is worth only what its price changed by. */
export function priceChange(line: GoodsLine): number {
  return numberOf(line.number) * (numberOf(line.saleUnitPrice) - numberOf(line.reservedNumber3));
}

export function sumLines(lines: readonly GoodsLine[], worth = lineAmount): LineSums {
  let quantity = 0;
  let amount = 0;
  for (const line of lines) {
    quantity += numberOf(line.basicNumber);
    amount += worth(line);
  }
  return { quantity, amount };
}
