import { day } from '../clock';
import { companyId } from './people';

interface Threshold {
  /** The amount, or for special prices the quantity, from which it holds. */
  minValue: number;
  /** Money taken off. */
  promotionValue: number;
  gifts: { goodsId: number; number: number }[];
}

interface Promotion {
  name: string;
  /** 1 满减, 2 满赠, 3 特价, 4 定向预收款. */
  type: 1 | 2 | 3 | 4;
  goodsIds: number[];
  thresholds: Threshold[];
  /** Special price by the smallest unit, in percent of the goods' own. */
  priceRatio?: number;
  /** Type 4: what customers get who pay in advance, a bonus or goods that are kept for them. */
  by?: 'money' | 'goods';
  ended?: true;
}

/** The goods of one category: eight categories take turns. */
const goodsOf = (first: number) => Array.from({ length: 12 }, (_, index) => first + index * 8);

const offers: Promotion[] = [
  {
    name: '饮料满500减30',
    type: 1,
    goodsIds: goodsOf(1),
    thresholds: [
      { minValue: 500, promotionValue: 30, gifts: [] },
      { minValue: 1000, promotionValue: 80, gifts: [] },
    ],
  },
  {
    name: '乳品满300赠酸奶',
    type: 2,
    goodsIds: goodsOf(2),
    thresholds: [{ minValue: 300, promotionValue: 0, gifts: [{ goodsId: 10, number: 6 }] }],
  },
  { name: '调味品特价周', type: 3, goodsIds: goodsOf(3), thresholds: [], priceRatio: 88 },
  { name: '粮油满800减50', type: 1, goodsIds: goodsOf(5), thresholds: [], ended: true },
  {
    name: '花生预存1000送100',
    type: 4,
    goodsIds: [4, 12],
    thresholds: [{ minValue: 1000, promotionValue: 100, gifts: [] }],
    by: 'money',
  },
  {
    name: '花生油预存货',
    type: 4,
    goodsIds: [6],
    thresholds: [{ minValue: 2500, promotionValue: 0, gifts: [{ goodsId: 6, number: 40 }] }],
    by: 'goods',
  },
];

export const promotions = () =>
  offers.map(({ ended, ...offer }, index) => ({
    id: index + 1,
    companyId,
    code: `CX${String(index + 1).padStart(4, '0')}`,
    ...offer,
    status: ended ? 2 : 1,
    startDate: day(ended ? -90 : -10),
    endDate: day(ended ? -60 : 30),
    departId: 0,
    note: '',
  }));
