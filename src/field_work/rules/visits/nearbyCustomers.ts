import { getDate } from '@/core/dates';
import { getDistanceNum, type PointText, readPosition } from '@/core/position';

const hour = 3600_000;

/** Days since the customer's last sales document; empty within the first hour and for one who never bought. */
export function billingInterval(lastBillingTime: string | undefined, now: Date): number | '' {
  const last = getDate(lastBillingTime);
  if (!last) return '';
  const hours = Math.trunc((now.getTime() - last.getTime()) / hour);
  if (hours === 0) return '';
  if (hours < 12) return 0;
  return hours < 24 ? 1 : Math.round(hours / 24);
}

export type BillingOrder = 'down' | 'up';

/** Customers with equal intervals keep their order. */
export function byBillingInterval<Row extends { kdjg?: number | '' }>(
  rows: readonly Row[],
  order: BillingOrder,
): Row[] {
  const sign = order === 'down' ? -1 : 1;
  return [...rows].sort((one, other) => sign * (Number(one.kdjg) - Number(other.kdjg)));
}

const farthestMetres = 500;

/** Only a distance that is known keeps a salesman out. */
export function isTooFar(position: PointText | undefined, location: string | undefined): boolean {
  const kilometres = getDistanceNum(position, readPosition(location));
  // Rounded: the distance has whole metres, its product with 1000 has not.
  return Math.round(Number(kilometres) * 1000) > farthestMetres;
}
