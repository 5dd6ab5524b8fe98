import { type NumberLike, toFixed } from '@/core/numbers';

export type Figures = Readonly<Record<string, NumberLike>>;

/** One figure of the incentive panel, with the reward that it earned. */
export interface Measure {
  label: string;
  /** Which reply holds it: today's figures come in three. */
  part: 0 | 1 | 2;
  field: string;
  reward?: string;
  /** Counted in as well, but not in the heading's total. */
  flow?: { field: string; reward: string };
  /** Money that came in, or that went or stays out. */
  tone?: 'in' | 'out';
  /** Customers or displays instead of money. */
  count?: true;
  /** Title of the list behind the figure, where it is not the label. */
  title?: string;
  /** The rows behind the figure carry no reward. */
  bareRows?: true;
  /** Opens a list of its own by its label. */
  opens?: '客户欠款总额明细' | '20天未拜访门店数明细';
}

const promotionTitle = '促销推广销售额(元)';

export const todayMeasures: readonly Measure[] = [
  {
    label: '销售(元)',
    part: 0,
    field: 'salesVolume',
    reward: 'salesReward',
    flow: { field: 'flowVolume', reward: 'flowReward' },
  },
  {
    label: '促销推广销售(元)',
    part: 0,
    field: 'promoteVolume',
    reward: 'promoteReward',
    title: promotionTitle,
  },
  { label: '拜访(家)', part: 1, field: 'visitNumber', reward: 'visitReward', count: true },
  { label: '成交(家)', part: 0, field: 'tradeNumber', reward: 'tradeReward', count: true },
  { label: '新增客户(家)', part: 1, field: 'developNumber', reward: 'developReward', count: true },
  { label: '新增陈列(个)', part: 2, field: 'displayNumber', reward: 'displayReward', count: true },
  { label: '退货(元)', tone: 'out', part: 0, field: 'returnsVolume' },
  { label: '回款额(元)', tone: 'in', part: 0, field: 'proceeds' },
  { label: '欠款(元)', tone: 'out', part: 0, field: 'debt' },
  { label: '收账(元)', tone: 'in', part: 0, field: 'receivePayment' },
];

export const monthMeasures: readonly Measure[] = [
  { label: '销售(元)', part: 0, field: 'salesVolume', reward: 'saleReward' },
  {
    label: '促销推广销售(元)',
    part: 0,
    field: 'promoteSales',
    reward: 'promoteReward',
    title: promotionTitle,
  },
  { label: '拜访(家)', part: 0, field: 'visitNumber', reward: 'visitReward', count: true },
  { label: '成交(家)', part: 0, field: 'tradeNumber', reward: 'tradeReward', count: true },
  { label: '新增客户(家)', part: 0, field: 'developNumber', reward: 'developReward', count: true },
  { label: '新增陈列(个)', part: 0, field: 'displayNumber', reward: 'displayReward', count: true },
  { label: '陈列拍照(个)', part: 0, field: 'displayPhotoNumber', reward: 'xx', count: true, bareRows: true },
  { label: '退货(元)', tone: 'out', part: 0, field: 'returnsVolume' },
  { label: '回款额(元)', tone: 'in', part: 0, field: 'customerPay' },
  { label: '收账(元)', tone: 'in', part: 0, field: 'receivePayment' },
  {
    label: '客户单据当月欠款总额(元)',
    tone: 'out',
    part: 0,
    field: 'customerDebt',
    opens: '客户欠款总额明细',
  },
  { label: '20天未拜访门店数(个)', part: 0, field: 'noVisit', count: true, opens: '20天未拜访门店数明细' },
];

const sum = (...values: NumberLike[]) =>
  toFixed(values.reduce<number>((total, value) => total + toFixed(value, 4), 0));

/** Stands for a figure whose reply has not come yet. */
const notYet = '–';

/** One set of figures for each reply, as far as they have come. */
export type FigureReplies = readonly (Figures | undefined)[];

/** What the panel shows of one figure. */
export function shownMeasure({ part, field, reward, flow, count }: Measure, replies: FigureReplies) {
  const figures = replies[part];
  if (!figures) return { value: notYet, reward: reward && notYet };
  const amount = (name: string, added?: string) =>
    added ? sum(figures[name], figures[added]) : toFixed(figures[name]);
  return {
    value: count ? (figures[field] ?? 0) : amount(field, flow?.field),
    reward: reward && amount(reward, flow?.reward),
  };
}

/** The heading's total. */
export function rewardTotals(measures: readonly Measure[], replies: FigureReplies): number | string {
  if (replies.includes(undefined)) return notYet;
  return toFixed(
    measures.reduce(
      (total, { part, reward }) => total + (reward ? Number(replies[part]?.[reward] ?? 0) : 0),
      0,
    ),
  );
}

/** Today's rows by salesman, with the flow goods' reward counted in like in the figure above them. */
export function salesRows<Row extends Figures>(rows: readonly Row[]): Row[] {
  return rows.map((row) => ({
    ...row,
    salesVolume: sum(row.salesVolume),
    salesReward: sum(row.salesReward, row.flowReward),
  }));
}
