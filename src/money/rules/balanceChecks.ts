import { exceeds, numberOf } from '@/core/numbers';
import type { CustomerAccount } from '@/documents/rules';

const tolerance = 0.001;

/** Deductions stay within what the partner has. Those of returns alone are below 0 and give back. */
export function balanceChecks(
  { fund, fees }: { fund: number; fees: number },
  { money, cost }: CustomerAccount,
): string | undefined {
  if (fund > 0 && exceeds(fund, numberOf(money), tolerance))
    return `资金抵扣不能超出资金余额:${numberOf(money)}`;
  if (fees > 0 && exceeds(fees, numberOf(cost), tolerance))
    return `费用抵扣不能超出费用余额:${numberOf(cost)}`;
  return undefined;
}
