import { getDate } from '@/core/dates';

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
