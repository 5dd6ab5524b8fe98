import { toFixed } from '../numbers';
import type { GoodsUnit, UnitList } from './types';

export function getmaxUnit(gus: UnitList): Partial<GoodsUnit> {
  return gus?.at(-1) ?? {};
}

export function unitNamed(gus: UnitList, unitName: string | null | undefined): GoodsUnit | undefined {
  return gus?.find((unit) => unit.unitName === unitName);
}

/** The largest unit of goods that have one besides the basic unit. */
export function largestUnit(gus: UnitList): GoodsUnit | undefined {
  return gus && gus.length > 1 ? gus.at(-1) : undefined;
}

/** Whether whole pieces of the small unit fill the large one. */
export function fills(small: GoodsUnit, large: GoodsUnit): boolean {
  const pieces = large.value / small.value;
  return Math.abs(pieces - Math.round(pieces)) * small.value <= 0.01;
}

/** Drops the fraction that division leaves behind. */
export function madeWhole(count: number): number {
  const whole = Math.floor(count);
  // 2.01 - 2 is a little less than 0.01, and 12 + 6.99 a little more than 18.99: tickets print it.
  return toFixed(count - whole, 8) < 0.01 ? whole : toFixed(count, 10);
}
