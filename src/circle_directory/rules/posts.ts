import type { NumberLike } from '@/core/numbers';

/** Goods that an investment invitation offers. */
export interface OfferedGoods {
  goodsId: number;
  /** Relative to the image server. */
  url?: string;
  name: string;
  barcode?: string;
  unit: string;
  packNorms?: NumberLike;
  price?: NumberLike;
}

interface AreaManager {
  workerName?: string;
  workArea?: string;
  phone?: string;
}

/** A company invites partners for its goods in some regions. */
export interface InvestmentPost {
  id: number;
  title: string;
  companyName?: string;
  investmentAreaStr?: string;
  days?: number;
  firstReleaseTime?: string;
  endTime?: string;
  content?: string;
  status?: number;
  investmentGoods?: OfferedGoods[];
  saleWorkerList?: AreaManager[];
}

export interface RecruitmentPost {
  id: number;
  title: string;
  salary?: string;
  startDate?: string;
  endDate?: string;
  address?: string;
  contactor?: string;
  phone?: string;
  treament?: string;
  content?: string;
  ability?: string;
}

/** What both kinds tell the company that wrote them. */
interface OwnPost {
  id: number;
  code: string;
  title: string;
  areaNumber?: NumberLike;
  days?: number;
  totalTime?: NumberLike;
  status?: number;
}

export interface OwnInvestment extends OwnPost {
  areaStr?: string;
  firstReleaseTime?: string;
}

export interface OwnRecruitment extends OwnPost {
  salary?: string;
  startDate?: string;
  refreshDate?: string;
}

/** A notice or a news article of the portal. */
export interface Article {
  id: number;
  title: string;
  startDate?: string;
  endDate?: string;
  firstReleaseTime?: string;
  /** HTML. */
  content?: string;
}

const valid = 1;

export const isValid = ({ status }: { status?: number }) => status === valid;
export const validity = (post: { status?: number }) => (isValid(post) ? '有效' : '无效');
