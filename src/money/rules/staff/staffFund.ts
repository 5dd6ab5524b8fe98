import { type NumberLike, numberOf } from '@/core/numbers';
import { type Problem, problemsOf } from '@/core/problem';
import { named } from '@/documents/rules';
import { isAmount } from '../isAmount';

/** What the company owes a member of its staff, or has paid him too much. */
export interface StaffFundAccount {
  workerId: number;
  workerName?: string;
  departName?: string;
  money?: number;
  /** Of `accountStates`. */
  status?: number;
}

export const accountStates = [
  { id: '0', name: '正常' },
  { id: '1', name: '封存' },
  { id: '2', name: '异常' },
] as const;

/** One entry of such an account. */
export interface StaffFundAccountItem {
  id: number;
  workerId?: number;
  workerName?: string;
  /** Of `entryTypes`. */
  type?: number;
  money?: NumberLike;
  note?: string;
  createdTime?: string;
  operator?: string;
}

/** Money that is paid out comes from a cash account, which somebody answers for. */
export const wages = '1';

export const entryTypes = [
  { id: wages, name: '支出-工资发放', expense: true },
  { id: '3', name: '支出-社保扣除', expense: true },
  { id: '5', name: '支出-其他', expense: true },
  { id: '2', name: '收入-人员激励', expense: false },
  { id: '4', name: '收入-其他', expense: false },
] as const;

const socialInsurance = '3';

/** An amount as its row shows it: the type tells which way the money went. */
export function entryAmount(type: NumberLike, money: NumberLike): string {
  const known = entryTypes.find(({ id }) => id === String(type));
  if (!known) return '';
  const unsigned = !known.expense || (known.id === socialInsurance && numberOf(money) === 0);
  return `${unsigned ? '' : '-'}${money ?? ''}`;
}

export interface StaffEntry {
  type?: string;
  money: string;
  /** Of wages alone: the account and the person who pay, and the account that is paid into. */
  accountId?: number;
  payerId?: number;
  receiver: string;
  note: string;
}

export const newStaffEntry: StaffEntry = { money: '', receiver: '', note: '' };

export function staffEntryProblems(entry: StaffEntry): Problem<keyof StaffEntry>[] {
  const { type, money, accountId, payerId, receiver } = entry;
  const paysWages = type === wages;
  return problemsOf<keyof StaffEntry>(
    [!type, 'type', '请选择结算类型！'],
    [!isAmount(money), 'money', '请填写结算金额！'],
    [paysWages && !accountId, 'accountId', '请填写付款账户！'],
    [paysWages && !payerId, 'payerId', '请填写付款人！'],
    [paysWages && !receiver, 'receiver', '请填写收款账户！'],
  );
}

interface Named {
  id: number;
  name: string;
}

export function staffEntryBody(entry: StaffEntry, workerId: number, staff: readonly Named[]) {
  const { type = '', money, accountId, payerId, receiver, note } = entry;
  const paid = type === wages;
  return {
    type,
    money,
    workerId,
    note,
    accountId: paid ? String(accountId) : null,
    reserved2: paid ? String(payerId) : null,
    reserved3: paid ? (named(staff, payerId) ?? null) : null,
    reserved4: paid ? receiver : null,
  };
}

export type StaffEntryBody = ReturnType<typeof staffEntryBody>;
