import { exceeds, numberOf } from '@/core/numbers';
import type { CustomerAccount } from '@/documents/rules';

const tolerance = 0.001;

interface Deductions {
  fund: number;
  fees: number;
}

const none: Deductions = { fund: 0, fees: 0 };

/**
 * Deductions stay within what the partner has. Those of returns alone are below 0 and give back. What was deducted
 * `before`, by the stored document, may have left the balance already: no more than that needs none.
 */
export function balanceChecks(
  { fund, fees }: Deductions,
  { money, cost }: CustomerAccount,
  before = none,
): string | undefined {
  if (fund > Math.max(0, before.fund) && exceeds(fund, numberOf(money), tolerance))
    return `资金抵扣不能超出资金余额:${numberOf(money)}`;
  if (fees > Math.max(0, before.fees) && exceeds(fees, numberOf(cost), tolerance))
    return `费用抵扣不能超出费用余额:${numberOf(cost)}`;
  return undefined;
}
