/*
 * Gives the shapes of a promotion, as a summary and in detail, with two helpers that turn its type
 * and its days into text. Both helpers take the base that the two shapes extend, so either can be
 * passed.
 */
import { cxTP, getTypeName } from '@/core/dictionaries';
import type { NumberLike } from '@/core/numbers';

interface Promotion {
  name?: string;
  type?: number;
  departName?: string;
  startDate?: string;
  endDate?: string;
}

export interface PromotionSummary extends Promotion {
  id: number;
  /** 1 while it holds. */
  status?: number;
  brandNames?: string;
  customerTypes?: string;
  customerLevels?: string;
}

interface PromotedGoods {
  id?: number;
  goodsName?: string;
  price?: NumberLike;
  barcode?: string;
  unit?: string;
}

export interface PromotionGift extends PromotedGoods {
  packNorms?: string;
  number?: NumberLike;
}

export interface PromotionThreshold {
  /** The sales from which it holds. */
  minValue?: NumberLike;
  /** Taken off where no goods are given. */
  promotionValue?: NumberLike;
  promotionGiftVoList?: PromotionGift[];
}

export interface PromotionDetail extends Promotion {
  customerLevelVoList?: { customerLevelName?: string }[];
  customerTypeVoList?: { customerTypeName?: string }[];
  promotionThresholdVoList?: PromotionThreshold[];
  promotionRangeGoodsList?: (PromotedGoods & { norms?: string })[];
}

/**
 * The extra entry lets a type of -1 be named beside those of the dictionary.
 */
const types = [{ id: -1, name: '全部' }, ...cxTP];

export const promotionTypeName = ({ type }: Promotion) => getTypeName(types, type);

/**
 * A missing day leaves its side empty: a start alone gives "05-01~", and neither gives "~". The
 * defaults replace undefined, not null.
 */
export const promotionDays = ({ startDate = '', endDate = '' }: Promotion) => `${startDate}~${endDate}`;
