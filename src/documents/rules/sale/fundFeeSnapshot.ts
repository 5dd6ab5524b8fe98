import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import type { CustomerAccount } from '../amounts/moneyTypes';
import type { SaleDocument } from './saleDocument';

/** The fund and fees that a stored document held when it was opened. */
export interface FundFeeSnapshot {
  id?: number;
  fund?: NumberLike;
  fees?: NumberLike;
  status?: number;
  financialStatus?: number;
}

/**
 * Past status 1 and not yet booked, a document already holds its fund and fees against the balances of its customer:
 * what it holds can be used for it again, but not by another customer.
 */
export function withHeldMoney(
  account: CustomerAccount,
  held: FundFeeSnapshot,
  { customerId, stored }: Pick<SaleDocument, 'customerId' | 'stored'>,
): CustomerAccount {
  const counts = numberOf(held.status) > 1 && numberOf(held.financialStatus) <= 1;
  if (!counts || customerId !== stored?.header.merchantId) return account;
  return {
    ...account,
    leftMoney: toFixed(numberOf(account.leftMoney) + numberOf(held.fund), 8),
    leftCost: toFixed(numberOf(account.leftCost) + numberOf(held.fees), 8),
  };
}
