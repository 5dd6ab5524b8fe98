import { type NumberLike, numberOf, toFixed } from '@/core/numbers';

/** How salesman and company share a commission, in percent. Here the company has whole percents only. */
export const wholeShares = (proportion: NumberLike) =>
  `${proportion ?? ''}:${100 - Math.trunc(numberOf(proportion))}`;

export const shares = (proportion: NumberLike) =>
  `${toFixed(proportion)}:${toFixed(100 - numberOf(proportion))}`;
