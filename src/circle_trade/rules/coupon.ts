import { formatDateyyyyMMdd, parseDateyyyyMMdd } from '@/core/dates';
import type { NumberLike } from '@/core/numbers';

/** A sum off an order that reaches a minimum, from a first to a last day. */
export interface Coupon {
  id: number;
  /** What it was issued with; a claim names it. */
  couponBatchId: number;
  /** The company that issued it. */
  supplierOnlineId: number;
  supplierName?: string;
  discountMoney?: NumberLike;
  minMoney?: NumberLike;
  startDate: string;
  endDate: string;
  /** Of a claimed one: 2 not spent yet, 3 spent. */
  status?: number;
  receiveTime?: string;
}

/** What the card of a coupon offers or says. */
export const couponKinds = { none: 0, claimable: 1, claimed: 2, spent: 3, runOut: 4, ending: 5 } as const;
export type CouponKind = (typeof couponKinds)[keyof typeof couponKinds];

const unspent = 2;
const spent = 3;

export interface CouponTab {
  title: string;
  /** Whether the service is asked for what the company has, or for what it may still claim. */
  of: 'claimed' | 'unclaimed';
  /** What a coupon is in this tab; nothing where it does not belong there. */
  kind: (coupon: Coupon, today: string) => CouponKind | undefined;
}

const { none, claimable, claimed, runOut, ending } = couponKinds;

/** Its last day is a day on which it can be spent. */
const hasRunOut = ({ endDate }: Coupon, today: string) => endDate < today;
const isUsable = (coupon: Coupon, today: string) => coupon.status === unspent && !hasRunOut(coupon, today);

function daysFrom(today: string, days: number): string {
  const date = parseDateyyyyMMdd(today);
  date.setDate(date.getDate() + days);
  return formatDateyyyyMMdd(date);
}

const when = (belongs: boolean, kind: CouponKind) => (belongs ? kind : undefined);

/** Those that can be spent; one coupon may stand in all three. */
export const myCoupons: readonly CouponTab[] = [
  {
    title: '新到',
    of: 'claimed',
    kind: (coupon, today) =>
      when(
        isUsable(coupon, today) && (coupon.receiveTime ?? '').slice(0, 10) >= daysFrom(today, -3),
        claimed,
      ),
  },
  { title: '待使用', of: 'claimed', kind: (coupon, today) => when(isUsable(coupon, today), claimed) },
  {
    title: '快过期',
    of: 'claimed',
    kind: (coupon, today) => when(isUsable(coupon, today) && coupon.endDate <= daysFrom(today, 3), ending),
  },
];

export const couponHistory: readonly CouponTab[] = [
  { title: '已使用', of: 'claimed', kind: ({ status }) => when(status === spent, couponKinds.spent) },
  {
    title: '已过期',
    of: 'claimed',
    kind: (coupon, today) => when(hasRunOut(coupon, today) && (coupon.status ?? 0) < spent, runOut),
  },
];

export const couponCentre: readonly CouponTab[] = [
  { title: '待领取', of: 'unclaimed', kind: () => claimable },
  {
    title: '已领取',
    of: 'claimed',
    kind(coupon, today) {
      if (coupon.status === spent) return couponKinds.spent;
      if (hasRunOut(coupon, today)) return (coupon.status ?? 0) < spent ? runOut : none;
      return coupon.status === unspent ? claimed : none;
    },
  },
];

export const supplierCoupons: readonly CouponTab[] = [
  { title: '待领取', of: 'unclaimed', kind: ({ endDate }, today) => when(endDate > today, claimable) },
  {
    title: '已领取',
    of: 'claimed',
    kind(coupon, today) {
      if (coupon.status === spent) return couponKinds.spent;
      if (coupon.status !== unspent) return undefined;
      if (hasRunOut(coupon, today)) return runOut;
      return coupon.endDate === today ? ending : claimed;
    },
  },
  {
    title: '已过期',
    of: 'claimed',
    kind: (coupon, today) => when(coupon.status === unspent && hasRunOut(coupon, today), runOut),
  },
];
