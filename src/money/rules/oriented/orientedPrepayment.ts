import { type NumberLike, numberOf } from '@/core/numbers';
import { type Problem, problemsOf } from '@/core/problem';
import { type AccountRow, accountRow } from '@/documents/rules';

/** What money paid in advance brings: a bonus on top of it, or goods that are held for the payer. */
export const strategy = { bonus: 1, goods: 2 } as const;

/** Below it a record waits for its audit and can be changed. */
export const auditedFrom = 2;

/** Goods that a record covers. */
export interface OrientedPrepaymentGoods {
  id?: number | null;
  goodsId?: number;
  goodsName?: string;
  barcode?: string;
  brandName?: string;
  packNorms?: string;
  unit?: string;
  price?: NumberLike;
  goodsNumber?: NumberLike;
  remainNumber?: number;
}

interface OrientedAccount {
  accountId?: number;
  money?: NumberLike;
}

/** Money that a customer paid us in advance, or we a supplier. */
export interface OrientedPrepayment {
  id: number;
  code?: string;
  name?: string;
  /** See `strategy`. */
  type?: number;
  status?: number;
  customerId?: number;
  customerName?: string;
  supplierId?: number;
  supplierName?: string;
  workerId?: number;
  worker?: string;
  promotionId?: number;
  promotionCode?: string;
  /** Paid in advance; `money` is what it is worth, with its bonus. */
  payMoney?: NumberLike;
  money?: NumberLike;
  bonus?: NumberLike;
  brandId?: number;
  brandName?: string;
  remainMoney?: number;
  remainNumber?: number;
  contactor?: string;
  phone?: string;
  createdTime?: string;
  createdByName?: string;
  paymentAccountList?: OrientedAccount[];
  customerOrientPaymentGoodsList?: OrientedPrepaymentGoods[];
  companyOrientPaymentGoodsList?: OrientedPrepaymentGoods[];
}

/** Every row needs its account and money; the first that lacks one speaks. */
export function accountProblems(
  accounts: readonly AccountRow[],
  way: '收款' | '付款',
): Problem<'accounts'>[] {
  const wrong = accounts.find(({ accountId, money }) => !accountId || !(numberOf(money) > 0));
  if (!wrong) return [];
  return problemsOf(
    [!wrong.accountId, 'accounts', `${way}账户不能为空！`],
    [Boolean(wrong.accountId), 'accounts', `请填写${way}金额！`],
  );
}

export const openedAccounts = ({ paymentAccountList = [] }: Partial<OrientedPrepayment>): AccountRow[] =>
  paymentAccountList.length > 0 ? paymentAccountList.map(accountRow) : [accountRow({ money: 0 })];

export const sentAccounts = (accounts: readonly AccountRow[]): OrientedAccount[] =>
  accounts.map(({ accountId, money }) => ({ accountId, money }));
