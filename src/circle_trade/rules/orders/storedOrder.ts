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
  const gifts = given.filter(({ giftFrom }) => giftFrom === 1);
  const promotionGifts = given.filter(({ giftFrom }) => giftFrom !== 1);
  return {
    header,
    sales,
    gifts,
    promotionGifts,
    promotions,
    limits,
    refilled: false,
    coupon,
    usable: [],
    chosen: false,
    declined: false,
    stored: { header, sales, gifts, promotionGifts, coupon },
  };
}

const written = [
  ...(['merchantWorker', 'merchantPhone', 'merchantAddress', 'fund', 'fees'] as const),
  ...(['invoice', 'reservedStr1', 'reservedStr2', 'note'] as const),
];

/** Whether the buyer did something to the order that the service does not hold yet. */
export function isChanged({ header, sales, gifts, coupon, chosen, stored }: CircleOrder): boolean {
  if (!stored) return false;
  if (chosen && coupon?.id !== stored.coupon?.id) return true;
  const differs = (name: (typeof written)[number]) =>
    `${header[name] || ''}` !== `${stored.header[name] || ''}`;
  return sales !== stored.sales || gifts !== stored.gifts || written.some(differs);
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
