import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import type { CustomerAccount } from '../amounts/moneyTypes';

/** The fund and fees that a stored document held when it was opened. */
export interface FundFeeSnapshot {
  id?: number | null;
  fund?: NumberLike;
  fees?: NumberLike;
  status?: number;
  financialStatus?: number;
}

/**
 * Past status 1 and not yet booked, a document already holds its fund and fees against the balances of its customer or
 * supplier: what it holds can be used for it again, but not with another one.
 */
export function withHeldMoney(
  account: CustomerAccount,
  held: FundFeeSnapshot,
  { customerId, stored }: { customerId?: number; stored?: { header: { merchantId?: number } } },
): CustomerAccount {
  const counts = numberOf(held.status) > 1 && numberOf(held.financialStatus) <= 1;
  if (!counts || customerId !== stored?.header.merchantId) return account;
  return {
    ...account,
    leftMoney: toFixed(numberOf(account.leftMoney) + numberOf(held.fund), 8),
    leftCost: toFixed(numberOf(account.leftCost) + numberOf(held.fees), 8),
  };
}
