import { compare } from '@/core/numbers';
import { grossMargin, type SaleLine } from '@/documents/rules';

/** Marks the lines whose gross margin lies between two bounds, in percent, as typed. */
export interface GrossMarginThreshold {
  lowGross: string;
  upGross: string;
}

/** A minus may be the beginning of a number. */
export const isBound = (text: string) => text === '' || text === '-' || !Number.isNaN(Number(text));

const isSet = (bound: string) => bound !== '' && bound !== '-';

/** Whether a line's cost is known, so that it has a margin. */
export const hasMargin = ({ price, arrivePrice }: SaleLine) => Boolean(Number(price) && Number(arrivePrice));

/** Margins within a hundredth of a bound count as equal to it. */
export function isGrossMarginFlagged(line: SaleLine, { lowGross, upGross }: GrossMarginThreshold): boolean {
  if (!hasMargin(line) || (!isSet(lowGross) && !isSet(upGross))) return false;
  const margin = grossMargin(line);
  const notBelow = !isSet(lowGross) || compare(margin, lowGross) >= 1;
  const above = isSet(upGross) && compare(margin, upGross) === 1;
  return notBelow && !above;
}
