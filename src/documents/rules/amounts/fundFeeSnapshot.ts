import { type NumberLike, numberOf } from '@/core/numbers';
import type { CustomerAccount } from './moneyTypes';

/** The fund and fees that a stored document held when it was opened. */
export interface FundFeeSnapshot {
  id?: number;
  fund?: NumberLike;
  fees?: NumberLike;
  status?: number;
  financialStatus?: number;
}

/**
 * Past status 1 and not yet booked, a document already holds its fund and fees against the customer's balances: what
 * it holds can be used for it again.
 */
export function withHeldMoney(account: CustomerAccount, held: FundFeeSnapshot): CustomerAccount {
  if (numberOf(held.status) <= 1 || numberOf(held.financialStatus) > 1) return account;
  return {
    ...account,
    leftMoney: numberOf(account.leftMoney) + numberOf(held.fund),
    leftCost: numberOf(account.leftCost) + numberOf(held.fees),
  };
}
