import type { NumberLike } from '@/core/numbers';

/** A company that has taken the signed-in one as its customer. */
export interface CircleSupplier {
  /** Of the supplier's company on the platform. */
  id: number;
  name: string;
  contactor?: string;
  phone?: string;
  /** What the buyer has at this supplier: its fund, its fees and what it paid ahead for certain goods. */
  money?: number;
  cost?: number;
  sumMoney?: NumberLike;
  address?: string;
  /** A position text. */
  location?: string;
}

/** A company of the platform that may be asked to become a supplier. */
export type SupplierCandidate = Pick<CircleSupplier, 'id' | 'name' | 'contactor' | 'phone' | 'address'>;

const targetKinds: Readonly<Record<number, string>> = { 1: '月度', 2: '季度' };

export interface SupplierSalesTarget {
  id: number;
  targetTime?: string;
  type?: number;
  /** In ten thousands. */
  targetMoney?: NumberLike;
  achievement?: NumberLike;
  growth?: NumberLike;
  worker?: string;
  partment?: string;
  status?: number;
}

export const targetKind = ({ type = 0 }: SupplierSalesTarget) => targetKinds[type] ?? '年度';
export const isConfirmed = ({ status }: SupplierSalesTarget) => status === 1;

/** In percent, from an achievement in units of one and a target in ten thousands. */
export function achievementRate({ achievement, targetMoney }: SupplierSalesTarget): string {
  const rate = Number(achievement ?? 0) / (Number(targetMoney ?? 1) * 100);
  return (Number.isFinite(rate) ? rate : 0).toFixed(2);
}

export interface SupplierExpense {
  id: number;
  activityName?: string;
  code?: string;
  type?: number;
  departName?: string;
  createdTime?: string;
  status?: number;
}

const expenseKinds = ['陈列费用', '促销费用', '进场费用', '销售返利'];
const expenseStates = ['待审核', '待上账', '已上账', '待批复'];
/** By the number that the service searches with; the first one stands for every kind. */
export const expenseFilters = ['全部类型', ...expenseKinds, '其他费用'] as const;

export const expenseKind = ({ type = 0 }: SupplierExpense) => expenseKinds[type - 1] ?? '其他';
export const expenseState = ({ status = 0 }: SupplierExpense) => expenseStates[status - 1] ?? '其他';
