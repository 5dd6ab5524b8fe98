import { type NumberLike, numberOf, toFixed } from '@/core/numbers';

/** What a customer is to buy in a month, a quarter or a year. */
export interface CustomerTarget {
  id: number;
  customerName?: string;
  /** 1 a month, 2 a quarter, 3 a year. */
  type?: number;
  /** The period as text. */
  targetTime?: string;
  /** In units of 10,000 yuan. */
  targetMoney?: NumberLike;
  /** In yuan. */
  completeMoney?: NumberLike;
  /** Ten thousandths of a percent. */
  complete?: NumberLike;
  workerName?: string;
}

/** A ten thousandth of a value, with all the digits that it has and no others. */
export const tenThousandth = (value: NumberLike) => toFixed(numberOf(value) / 10_000, 8);
