import { numberOf, toFixed } from '@/core/numbers';
import type { CustomerAccount } from './moneyTypes';

export interface FundFees {
  fund: number;
  fees: number;
}

interface Owed {
  /** After promotions and pre-payments. */
  net: number;
  /** Already covered by cash accounts. */
  paid: number;
}

function within(amount: number, limit: number | undefined): number {
  if (limit === undefined || amount <= limit) return amount;
  return Math.max(limit, 0);
}

/** How much of the net amount fees may pay by the customer's percentage. */
export function feeShare(net: number, { orderCostRadio }: CustomerAccount): number {
  // Without the rounding 5 % of 20.2 would end in ...09999 and lose a cent when cut.
  return toFixed((numberOf(orderCostRadio) * net) / 100, 8);
}

/** Pays as much as allowed with fees and the rest with the fund. An account not yet known limits the fund by nothing. */
export function proposeFundFees({ net, paid }: Owed, account: CustomerAccount = {}): FundFees {
  const allowed = within(feeShare(net, account), numberOf(account.leftCost));
  const fees = Math.max(0, toFixed(allowed, 2, true));
  const fund = Math.max(0, within(net - fees - paid, account.leftMoney));
  return { fund, fees };
}
