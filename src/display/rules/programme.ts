import type { NumberLike } from '@/core/numbers';

/** A store that displays and expenses can be named for. */
export interface DisplaySalesroom {
  id: number;
  infoId?: number;
  name: string;
  address?: string;
  area?: number;
}

/** A customer or a worker as a record names them. */
export interface Person {
  id?: number;
  name?: string;
}

/** What one display costs in stores of this size. */
export interface DisplayPriceBand {
  areaMin?: NumberLike;
  areaMax?: NumberLike;
  money?: NumberLike;
}

/** A form of display that a programme pays for. */
export interface DisplayStyle {
  id?: number;
  displayTypeId: number;
  displayTypeName: string;
  price?: DisplayPriceBand[];
}

/** When displays are checked: days of the month, both included. */
export interface DisplayCheckRound {
  /** The number that the checks of this round are filed under. */
  indx: number;
  startDate?: NumberLike;
  endDate?: NumberLike;
}

/** A display programme, as the company has set it up. */
export interface DisplayActivity {
  id: number;
  name: string;
  startDate: string;
  endDate: string;
  /** The brands as one text. */
  brands?: string;
  brandNameList?: string[];
  saleRatio?: NumberLike;
  checkTimes?: NumberLike;
  inspecConfigList?: DisplayCheckRound[];
  displayStyles?: DisplayStyle[];
  displayGoodsVoList?: { goodsName: string }[];
}

/** A small phone may break the line between the two dates. */
export const timeOf = ({ startDate, endDate }: DisplayActivity) =>
  `${startDate ?? ''}-\u200b${endDate ?? ''}`;

export const goodsOf = ({ displayGoodsVoList = [] }: Pick<DisplayActivity, 'displayGoodsVoList'>) =>
  displayGoodsVoList.map(({ goodsName }) => goodsName).join('、');

/** Counts and ratios that are left out while they say nothing. */
export const unlessNone = (value: NumberLike) => (Number(value) ? String(value) : '');

/** The customer's own salesman comes with the customer, but takes no place that the user has filled since he asked. */
export const salesmanNow = (own: Person | undefined, now: Person | undefined, asked: Person | undefined) =>
  own && now?.id === asked?.id ? own : now;
