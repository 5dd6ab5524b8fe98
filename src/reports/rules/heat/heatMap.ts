import { type NumberLike, numberOf } from '@/core/numbers';

/** What was sold in one region. */
export interface ProductHeatSpotItem {
  districtName?: string;
  totalNumber?: NumberLike;
}

export const ranked = (figures: readonly ProductHeatSpotItem[]): ProductHeatSpotItem[] =>
  [...figures].sort((a, b) => numberOf(b.totalNumber) - numberOf(a.totalNumber));

/** The more was sold, the darker; nothing at all leaves the ground. */
export function fillOf(totalNumber: NumberLike): string {
  const sold = numberOf(totalNumber);
  if (sold <= 0) return 'transparent';
  if (sold < 100) return '#bae7ff';
  return sold < 1000 ? '#91d5ff' : '#4682B4';
}

/** Suppliers show their customers which place a region takes, not what was sold there. */
export const figureText = ({ totalNumber }: ProductHeatSpotItem, place: number, asPlace: boolean) =>
  String(asPlace ? place + 1 : totalNumber || 0);

const wholeCountry = '100000';

/** The name of the outline file. */
export const mapNameOf = (districtCode: NumberLike): string =>
  Number(districtCode) === 0 || !districtCode ? wholeCountry : String(districtCode);
