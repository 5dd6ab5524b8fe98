import type { BodyOf, ReplyOf } from '../../../src/core/api/contract';
import { day, now, past } from '../../clock';
import { handlers, matches, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { circleSuppliers } from './suppliers';

type Coupon = ReplyOf<'/business/circle/coupon/claim/claimed/list'>[number];

const coupon = (company: Company, id: number, supplier: number, sum: number, ends: number): Coupon => {
  const issuer = circleSuppliers(company)[supplier];
  return {
    id,
    couponBatchId: 500 + id,
    supplierOnlineId: issuer?.id ?? 0,
    supplierName: issuer?.name,
    discountMoney: sum,
    minMoney: sum * 20,
    startDate: day(-30),
    endDate: day(ends),
  };
};

const offered = (company: Company) =>
  company.table<Coupon>('offeredCoupons', () => [
    coupon(company, 1, 0, 30, 25),
    coupon(company, 2, 1, 15, 12),
    coupon(company, 3, 0, 5, 0),
  ]);

export const claimedCoupons = (company: Company) =>
  company.table<Coupon>('claimedCoupons', () => [
    { ...coupon(company, 11, 0, 20, 2), status: 2, receiveTime: past(0, '08:10:00') },
    { ...coupon(company, 12, 1, 50, 40), status: 2, receiveTime: `${day(-12)} 08:10:00` },
    { ...coupon(company, 13, 0, 10, -2), status: 2, receiveTime: `${day(-20)} 08:10:00` },
    { ...coupon(company, 14, 2, 8.5, 10), status: 3, receiveTime: `${day(-9)} 08:10:00` },
  ]);

const asked =
  (query: BodyOf<'/business/circle/coupon/claim/claimed/list'>) =>
  ({ supplierOnlineId, supplierName }: Coupon) =>
    'condition' in query
      ? matches(query.condition, supplierName)
      : query.supplierOnlineIds.includes(supplierOnlineId);

export const couponHandlers = handlers({
  '/business/circle/coupon/claim/claimed/list': (query, { company }) =>
    reply(claimedCoupons(company).filter(asked(query))),
  '/business/circle/coupon/claim/unclaimed/list': (query, { company }) =>
    reply(offered(company).filter(asked(query))),
  '/business/circle/coupon/claim/coupon/get': ({ couponBatchId }, { company }) => {
    const place = offered(company).findIndex((one) => one.couponBatchId === couponBatchId);
    const [taken] = place < 0 ? [] : offered(company).splice(place, 1);
    if (!taken) return refuse('该优惠券已经领取过了！');
    claimedCoupons(company).unshift({ ...taken, status: 2, receiveTime: now() });
    return reply(null);
  },
});
