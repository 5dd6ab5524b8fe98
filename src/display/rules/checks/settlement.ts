/*
 * Takes the settlement of a checked display from a prefilled form to the body that is sent. The
 * form opens with the agreed amount, is tested for problems, and then goes to the builder for the
 * store's fee or the one for the salesman's reward. Neither builder tests its input, so the
 * problems have to be looked at first.
 */
import { toFixed } from '@/core/numbers';
import type { Problem } from '@/core/problem';
import type { Operation, TerminalDisplayCheck, TerminalDisplayCheckStoreDetail } from './check';

/** How a store gets its fee. */
export const cash = '1';
export const settlementTypes = [
  { value: cash, label: '现金结算' },
  { value: '3', label: '费用结算' },
];

interface Settlement {
  type: string;
  accountId?: number;
  accountName: string;
  /**
   * Kept as text, so that an empty field stays different from 0.
   */
  money: string;
  note: string;
}

/** A settlement proposes the amount that was agreed. */
export function openedSettlement(operation: Operation, check: TerminalDisplayCheck): Settlement {
  // An agreed 0 is proposed as "0"; only a missing amount, or the audit, which pays nothing, opens
  // empty.
  const agreed = { 审核: undefined, 终端结算: check.cost, 业务结算: check.excitationMoney }[operation];
  return { type: cash, accountId: undefined, accountName: '', money: `${agreed ?? ''}`, note: '' };
}

/** How a check shows that it waits for the audit of its settlement. */
export const settledBy = {
  终端结算: { financialStatus: 1 },
  业务结算: { excitationFinancialStatus: 1 },
  审核: {},
} satisfies Record<Operation, Partial<TerminalDisplayCheck>>;

/**
 * Number('') is 0, so blank text has to be ruled out before the conversion.
 */
const isAmount = (money: string) =>
  money.trim() !== '' && Number.isFinite(Number(money)) && Number(money) >= 0;

export function settlementProblems(
  operation: Operation,
  { type, accountId, money }: Settlement,
): Problem<keyof Settlement>[] {
  // Only a store that is paid in cash needs an account; an id of 0 counts as none.
  const noAccount = operation === '终端结算' && type === cash && !accountId;
  return [
    ...(isAmount(money) ? [] : [{ field: 'money' as const, text: '结算金额必填且不能小于0，请填写！' }]),
    ...(noAccount ? [{ field: 'accountId' as const, text: '现金账户必填，请选择！' }] : []),
  ];
}

/** Of the fee that a store gets. */
export const storeSettlementBody = (
  { storeId }: TerminalDisplayCheckStoreDetail,
  { id, displayStyle }: TerminalDisplayCheck,
  { type, accountId, money, note }: Settlement,
) => ({
  storeId,
  checks: [{ settlementNote: note, settlementMoney: toFixed(money), displayStyle, id }],
  payAccountId: type === cash ? accountId : 0,
  type,
});

/** Of the reward that its salesman gets. */
export const salesmanSettlementBody = (
  { workerId }: TerminalDisplayCheckStoreDetail,
  { id, displayStyle }: TerminalDisplayCheck,
  { money, note }: Settlement,
) => ({
  workerId,
  checks: [{ displayStyle, excitationSettlementMoney: toFixed(money), excitationSettlementNote: note, id }],
});
