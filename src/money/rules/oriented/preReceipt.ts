import { without } from '@/core/keys';
import { equal, type NumberLike, numberOf } from '@/core/numbers';
import { type Problem, problemsOf } from '@/core/problem';
import type { AccountRow } from '@/documents/rules';
import { isAmount } from '../isAmount';
import { sum } from '../settlementLine';
import {
  accountProblems,
  type OrientedPrepayment,
  type OrientedPrepaymentGoods,
  openedAccounts,
  sentAccounts,
  strategy,
} from './orientedPrepayment';

/** An amount that a customer can pay in advance. */
interface PromotionTier {
  id: number;
  minValue: number;
  /** The bonus on top of it. */
  promotionValue?: number;
}

interface TierGift extends OrientedPrepaymentGoods {
  /** The tier that holds these goods for the customer. */
  rangeId: number;
  number?: NumberLike;
}

/** What the company offers a customer for money in advance. */
export interface OrientedPromotion {
  id: number;
  name: string;
  /** See `strategy`. */
  subType?: number;
  ranges?: PromotionTier[];
  giftList?: TierGift[];
  /** What the customer can buy with his money and its bonus. */
  goodsList?: OrientedPrepaymentGoods[];
}

export interface PreReceipt {
  customerId?: number;
  customerName?: string;
  workerId?: number;
  promotionId?: number;
  payMoney: NumberLike;
  /** The tier that the amount hit. */
  tier?: PromotionTier;
  /** The bonus while no tier is hit. */
  bonus: number;
  /** Of the tier, or as the record was stored. */
  goods: (OrientedPrepaymentGoods & { number?: NumberLike })[];
  accounts: AccountRow[];
}

export function openedPreReceipt(stored: Partial<OrientedPrepayment> = {}): PreReceipt {
  const { customerId, customerName, workerId, promotionId, payMoney, money } = stored;
  return {
    customerId,
    customerName,
    workerId,
    promotionId,
    payMoney,
    bonus: sum(money, -numberOf(payMoney)),
    goods: stored.customerOrientPaymentGoodsList ?? [],
    accounts: openedAccounts(stored),
  };
}

/** The first tier within a cent of the amount. */
export const matchTier = (
  { ranges = [] }: Partial<OrientedPromotion>,
  amount: NumberLike,
): PromotionTier | undefined =>
  isAmount(amount) ? ranges.find(({ minValue }) => equal(minValue, amount)) : undefined;

/** The goods that a tier holds for the customer. */
export const giftsOf = ({ giftList = [] }: OrientedPromotion, tier?: PromotionTier): TierGift[] =>
  giftList.filter(({ rangeId }) => rangeId === tier?.id);

/** What follows from the amount under a promotion. */
export function atAmount(
  promotion: OrientedPromotion,
  payMoney: NumberLike,
): Pick<PreReceipt, 'payMoney' | 'tier' | 'bonus' | 'goods'> {
  const tier = matchTier(promotion, payMoney);
  return { payMoney, tier, bonus: 0, goods: giftsOf(promotion, tier) };
}

/** A promotion that gives a bonus waits for the amount to be typed again; one that holds goods takes what is there. */
export function underPromotion(promotion: OrientedPromotion, { payMoney }: PreReceipt): Partial<PreReceipt> {
  const matches = promotion.subType === strategy.goods && isAmount(payMoney);
  return {
    promotionId: promotion.id,
    ...(matches ? atAmount(promotion, payMoney) : { tier: undefined, bonus: 0, goods: [] }),
  };
}

/** Another customer has promotions of his own. */
export function forCustomer(
  { id, name }: { id: number; name?: string },
  { customerId }: PreReceipt,
): Partial<PreReceipt> {
  const another = id !== customerId;
  return {
    customerId: id,
    customerName: name,
    ...(another && { promotionId: undefined, tier: undefined, bonus: 0, goods: [] }),
  };
}

export const preReceiptProblems = (
  { payMoney, accounts }: PreReceipt,
  promotion: OrientedPromotion | undefined,
): Problem<'payMoney' | 'accounts'>[] => [
  ...problemsOf([!matchTier(promotion ?? {}, payMoney), 'payMoney', '预收金额必须符合级别定义']),
  ...accountProblems(accounts, '收款'),
];

/** Belongs to the promotion or to the screen, not to the goods of a record. */
const unsentOfGoods =
  'supplierCompanyId supplierName basicNumber reservedNumber5 gift rangeId businessId platGoodsId packNorms orderNumber number stockNumber batch price discount giftFrom indx key maxRange minRange newPrice note numberStr onlineDate orientId orientNumber orientType produceDate saleTimes totalId promotionId promotionName promotionType imgUrl img step gus days sgpbs basicUnit'.split(
    ' ',
  );

interface Sending {
  status: number;
  /** The strategy of the promotion. */
  type?: number;
  stored?: OrientedPrepayment;
}

export function preReceiptBody(record: PreReceipt, { status, type, stored }: Sending) {
  const { name: _, code: __, promotionCode: ___, ...kept } = stored ?? ({} as Partial<OrientedPrepayment>);
  const { customerId, customerName, workerId, promotionId, payMoney, goods, accounts } = record;
  return {
    ...kept,
    customerId,
    customerName,
    workerId,
    promotionId,
    payMoney,
    status,
    type,
    paymentAccountList: sentAccounts(accounts),
    customerOrientPaymentGoodsList: goods.map((one): OrientedPrepaymentGoods => without(one, unsentOfGoods)),
  };
}

export type PreReceiptBody = ReturnType<typeof preReceiptBody>;
