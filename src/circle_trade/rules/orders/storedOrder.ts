import { numberOf } from '@/core/numbers';
import { isPrepaid, worthOf } from '@/documents/rules';
import { type CircleOrder, orderStates, type StoredCircleOrder } from './circleOrder';
import { openedLine } from './orderLines';

/** A stored order on screen. What is known of its supplier stays; all that was done on the screen before does not. */
export function openedOrder(
  { promotions, limits }: Pick<CircleOrder, 'promotions' | 'limits'>,
  { couponList = [], goodsList = [], ...header }: StoredCircleOrder,
): CircleOrder {
  const [coupon] = couponList;
  const lines = goodsList.filter(({ goodsId }) => goodsId).map(openedLine);
  const sales = lines.filter(({ gift }) => gift !== 1);
  const given = lines.filter(({ gift }) => gift === 1);
  const unpaid = numberOf(header.fund) === 0 && numberOf(header.fees) === 0;
  const promotionGifts = given.filter(({ giftFrom }) => giftFrom !== 1);
  return {
    header,
    sales,
    gifts: given.filter(({ giftFrom }) => giftFrom === 1),
    promotionGifts,
    promotions,
    limits,
    // Such an order does not tell what is to be paid: nobody should have to work it out.
    refilled: unpaid && isPrepaid(header),
    coupon,
    usable: [],
    declined: false,
    stored: { worth: worthOf({ sales, returns: [] }), header, promotionGifts, coupon },
  };
}

/** How the order itself words its state; the list of orders has words of its own. */
export function stateOf(status: number | undefined): string {
  if (status === orderStates.draft) return '草稿';
  return status === orderStates.waiting ? '待业务员确认' : '正式单';
}

const listedStates = [
  { value: '待提交', as: 'draft' },
  { value: '待确认', as: 'waiting' },
  { value: '待出库', as: 'waiting' },
] as const;

export const listedStateOf = (status: number) =>
  listedStates[status] ?? ({ value: '已完成', as: 'done' } as const);

const makers: Record<number, string> = { 1: '业务员创建', 2: '客户创建' };
export const makerOf = (createType = 0): string => makers[createType] ?? '';
