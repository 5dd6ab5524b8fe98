import type { CustomerAccount } from '../amounts/moneyTypes';
import type { CustomerTerms } from './saleDefaults';
import type { SaleDocument } from './saleDocument';

/** A customer without an account, or without a balance on it, has nothing to pay with. */
export function accountOf({ customerAccount }: CustomerTerms): CustomerAccount {
  const { money = 0, leftMoney = 0, leftCost = 0, ...terms } = customerAccount ?? {};
  return { ...terms, money, leftMoney, leftCost };
}

/** Sums and limits follow from the customer's prices, promotions and balances: nothing is saved before they have come. */
export function checkTerms({
  customerId,
  account,
  promotions,
  repricing,
}: Pick<SaleDocument, 'customerId' | 'account' | 'promotions' | 'repricing'>): string | undefined {
  const known = customerId === 0 || (account && promotions && !repricing);
  return known ? undefined : '数据还没有加载，请稍后再试！';
}
