import { type NumberLike, toFixed } from '@/core/numbers';

/** A number as its field shows it. */
export function fieldText(value: NumberLike): string {
  return `${value ?? ''}`;
}

/** A price as typed. One worked out from the price of a box may have no end: 10 for 3 pieces reads 3.3333. */
export function priceText(price: NumberLike): string {
  return fieldText(typeof price === 'number' ? toFixed(price, 4) : price);
}
