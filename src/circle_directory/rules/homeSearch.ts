import { type NumberLike, toFixed } from '@/core/numbers';
import { getDistanceNum, readPosition } from '@/core/position';

/** Goods with those who sell them. */
export interface SearchProductRow {
  /** Relative to the image server. */
  url?: string;
  name: string;
  barcode?: string;
  packNorms?: NumberLike;
  unit: string;
  price?: NumberLike;
  classiTitle?: string;
  producer?: string;
  merchantList?: { merchantId: number; companyName: string }[];
  /** 1: a single supplier has a page of his own. */
  skip?: NumberLike;
}

export interface SearchMerchantRow {
  id: number;
  name: string;
  gatePhoto?: string;
  skip?: NumberLike;
  type?: number;
  /** Square metres. */
  businessArea?: NumberLike;
  score?: NumberLike;
  contactor?: string;
  phone?: string;
  address?: string;
  /** A position text. */
  location?: string;
}

export interface SearchCertificateRow {
  imgUrl?: string;
  name: string;
  brandName?: string;
  barcode?: string;
  producer?: string;
  producerId?: number;
  /** These are 1 where there is something to show. */
  producerCert?: NumberLike;
  inspectionReport?: NumberLike;
  batchReport?: NumberLike;
}

interface SupplierCell {
  text: string;
  /** What a press leads to; without it the text is for reading only. */
  opens?: 'signIn' | 'page' | 'list';
}

/** Who sells the goods, as far as the reader may know it. */
export function supplierCell(
  { merchantList = [], skip }: Pick<SearchProductRow, 'merchantList' | 'skip'>,
  signedIn: boolean,
): SupplierCell {
  const [first, ...others] = merchantList;
  const linked = Number(skip) === 1;
  if (first && others.length === 0 && !linked) return { text: first.companyName };
  if (!signedIn) return { text: '未登录', opens: 'signIn' };
  if (!first) return { text: '' };
  return others.length > 0 ? { text: '详情', opens: 'list' } : { text: first.companyName, opens: 'page' };
}

export const scoreText = (score: NumberLike) => (Number(score) > 0 ? String(toFixed(score, 1)) : '未评分');

/** Merchants with their distance from a position text, the nearest first; those without one come last. */
export function nearestMerchants<Row extends { location?: string }>(rows: readonly Row[], from: string) {
  const here = readPosition(from);
  const placed = rows.map((row) => ({
    ...row,
    /** Nothing while nobody knows where the user is, empty for a merchant without a position. */
    distance: here && getDistanceNum(here, readPosition(row.location)),
  }));
  return placed.sort((one, other) => {
    if (!one.distance || !other.distance) return Number(!one.distance) - Number(!other.distance);
    return Number(one.distance) - Number(other.distance);
  });
}
