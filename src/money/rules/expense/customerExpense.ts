import type { TypeDictionary } from '@/core/dictionaries';
import type { NumberLike } from '@/core/numbers';
import type { StoredFile } from '@/core/storedFile';

export const expenseType = { display: 1, promotion: 2, storeEntry: 3, rebate: 4, other: 5 } as const;

export const expenseTypes: TypeDictionary = [
  { id: expenseType.display, name: '陈列费用' },
  { id: expenseType.promotion, name: '促销费用' },
  { id: expenseType.storeEntry, name: '进场费用' },
  { id: expenseType.rebate, name: '销售返利' },
  { id: expenseType.other, name: '其他费用' },
];

/** What money for a promotion is spent on: goods near their date have a price to make up for, tastings only a quantity. */
export const promotionType = { nearDate: 1, tasting: 2, staff: 3, other: 4 } as const;

export const promotionTypes: TypeDictionary = [
  { id: promotionType.nearDate, name: '临期处理' },
  { id: promotionType.tasting, name: '试吃推广' },
  { id: promotionType.staff, name: '临促工资' },
  { id: promotionType.other, name: '其他' },
];

/** An expense is replied to, audited and booked, in this order. */
export const expenseState = { reply: 4, rejected: 5, audit: 1, refused: 6, booking: 2, booked: 3 } as const;

export const expenseStates: TypeDictionary = [
  { id: expenseState.audit, name: '待审核' },
  { id: expenseState.booking, name: '待上账' },
  { id: expenseState.booked, name: '已上账' },
  { id: expenseState.reply, name: '待批复' },
  { id: expenseState.rejected, name: '批复驳回' },
  { id: expenseState.refused, name: '审核不通过' },
];

export interface CustomerExpenseGoods {
  id?: number;
  goodsId?: number;
  goodsName?: string;
  barcode?: string;
  brandName?: string;
  packNorms?: string;
  unit?: string;
  number?: NumberLike;
  /** The price that is made up for. */
  money?: NumberLike;
  total?: number;
}

/** Money to be spent on a customer, from the application to his account. */
export interface CustomerExpense {
  id: number;
  code?: string;
  /** See `expenseType`, `promotionType` and `expenseState`. */
  type?: number;
  subType?: number;
  status?: number;
  customerId?: number;
  customerName?: string;
  shopId?: number;
  shopName?: string;
  activityName?: string;
  applyMoney?: NumberLike;
  /** Expected sales, or those from which a rebate is given. */
  salesMoney?: NumberLike;
  ratio?: string;
  rebateProduct?: string;
  startDate?: string;
  endDate?: string;
  note?: string;
  costGoodsVoList?: CustomerExpenseGoods[];
  receiptList?: StoredFile[];
  voucherList?: StoredFile[];
  worker?: string;
  departName?: string;
  applyDate?: string;
  createdTime?: string;
  auditMoney?: number;
  costMoney?: number;
  costTime?: string;
  replyer?: string;
  replyTime?: string;
  auditor?: string;
  auditTime?: string;
}

/** The amount that an audit approves: null leaves it to the service, NaN is none. */
export const auditAmount = (typed: string): number | null => (typed.trim() === '' ? null : Number(typed));
