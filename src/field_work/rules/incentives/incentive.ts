import { getTypeName, jlTP } from '@/core/dictionaries';
import type { NumberLike } from '@/core/numbers';

/** What one salesman earned in a month under one plan. */
export interface IncentiveStatistic {
  id: number;
  workerId: number;
  workerName?: string;
  excitationPlanId: number;
  excitationPlanName: string;
  departmentId: number;
  departName: string;
  saleAreaName: string;
  /** See `jlTP`. */
  type: number;
  /** 0 to be audited, 1 audited, 2 settled. */
  status: number;
  statisticMonth?: string;
  money: number;
}

/** What keeps a statistic from being audited: displays of a display plan, documents of any other. */
export interface UnsettledEntry {
  storeName?: string;
  statisticDate: string;
  planName: string;
  displayStyle?: string;
  code: string;
  createdDate: string;
}

/** From `saleMoney` up to `maxSaleMoney`, the last one without an end. */
interface SalesTier {
  saleMoney?: NumberLike;
  maxSaleMoney?: NumberLike;
  ratio?: NumberLike;
}

interface IncentiveDayItem {
  workerName?: string;
  statisticDay?: string;
  money: number;
  salesVolume?: NumberLike;
  returnsVolume?: NumberLike;
  promoteSales?: NumberLike;
  visitNumber?: NumberLike;
  visitReward?: NumberLike;
  tradeNumber?: NumberLike;
  tradeReward?: NumberLike;
  developNumber?: NumberLike;
  developReward?: NumberLike;
}

export interface IncentiveStatisticDetail {
  excitationPlanId: number;
  excitationPlanName: string;
  departName: string;
  statisticMonth?: string;
  workerId: number;
  status: number;
  ratio?: NumberLike;
  excitationPlanSaleList?: SalesTier[];
  /** 1 counts each day, all others the month. */
  accessCycleType?: NumberLike;
  visitTargetNumber?: NumberLike;
  visitMoney?: NumberLike;
  orderTargetNumber?: NumberLike;
  orderMoney?: NumberLike;
  addCustomerMoney?: NumberLike;
  items?: IncentiveDayItem[];
}

export interface DisplayRewardItem {
  tdcId: number;
  storeName?: string;
  workerName?: string;
  displayStyle?: string;
  excitationSettlementMoney?: NumberLike;
  excitationFinancialStatus?: NumberLike;
}

/** The types of plans that are told apart by more than their name. */
export const planTypes = { sales: 1, promotion: 2, visits: 3, displays: 4 } as const;

export const auditStates = ['待审核', '已审核', '已结算'];

/** Of the items of a display plan, whose codes are others. */
export const itemStates = { unsettled: 0, waiting: 1, audited: 2 } as const;
export const itemStateName = (status: NumberLike) =>
  ['业务未结算', '待审核'][Number(status ?? 0)] ?? '已审核';

export const detailTitle = (type: number | undefined) =>
  `${getTypeName(jlTP, type).replace('奖励', '')}奖励明细`;

type Fact = readonly [caption: string, value?: NumberLike];

const cycleOf = ({ accessCycleType }: IncentiveStatisticDetail) =>
  Number(accessCycleType) === 1 ? '天' : '月';

/** What a plan pays for. */
export function planFacts(type: number | undefined, detail: IncentiveStatisticDetail): Fact[][] {
  if (type === planTypes.promotion) {
    return (detail.excitationPlanSaleList ?? []).map(({ saleMoney, maxSaleMoney, ratio }) => [
      ['销售额：', `${saleMoney ?? ''}-${maxSaleMoney ?? ''}`],
      ['提成比例： ', `${ratio ?? ''}%`],
    ]);
  }
  if (type !== planTypes.visits) return [];
  const cycle = cycleOf(detail);
  const { visitTargetNumber, visitMoney, orderTargetNumber, orderMoney, addCustomerMoney } = detail;
  return [
    [['拜访奖励：', `每${cycle}拜访数量>=${visitTargetNumber ?? ''},每${cycle}奖励：${visitMoney ?? ''}元`]],
    [['开单奖励：', `每${cycle}开单数量>=${orderTargetNumber ?? ''}，每${cycle}奖励：${orderMoney ?? ''}元`]],
    [['每新增客户奖励：', `${addCustomerMoney ?? ''}元/个`]],
  ];
}

/** Beside the state of a statistic. */
export function planTerm(type: number | undefined, detail: IncentiveStatisticDetail): Fact | false {
  if (type === planTypes.promotion) return ['提成比例：', `${detail.ratio ?? ''}%`];
  return type === planTypes.visits && ['考核时间：', cycleOf(detail)];
}

/** What a day brought in and what it earned. */
export function dayFacts(type: number | undefined, item: IncentiveDayItem): Fact[][] {
  if (type === planTypes.sales) {
    return [
      [
        ['销售额 ：', item.salesVolume],
        ['退货额：', item.returnsVolume],
      ],
      [['奖励：', item.money]],
    ];
  }
  if (type === planTypes.promotion)
    return [[['促销推广销售额 ：', item.promoteSales]], [['奖励：', item.money]]];
  if (type !== planTypes.visits) return [];
  return [
    [
      ['拜访数量(家) ：', item.visitNumber],
      ['拜访奖励：', item.visitReward],
    ],
    [
      ['成交客户数量(家) ：', item.tradeNumber],
      ['成交客户奖励：', item.tradeReward],
    ],
    [
      ['开发新客户数量(家) ：', item.developNumber],
      ['开发新客户奖励：', item.developReward],
    ],
    [['奖励 ：', item.money]],
  ];
}

/** Why the audit of a display's reward can't be given or withdrawn in its state. */
export function itemRefusal(status: NumberLike, step: '审核' | '反审核'): string | undefined {
  const state = Number(status ?? 0);
  if (state === itemStates.unsettled) return `业务未结算不能进行${step}`;
  if (step === '审核') return state === itemStates.audited ? '已审核奖励不能进行审核' : undefined;
  return state === itemStates.waiting ? '未审核奖励不能进行反审核' : undefined;
}
