import { exact, exceeds, type NumberLike, numberOf } from '@/core/numbers';
import type { CustomerAccount } from '@/documents/rules';

const tolerance = 0.001;

interface Deductions {
  fund: number;
  fees: number;
}

const none: Deductions = { fund: 0, fees: 0 };

/**
 * Deductions stay within what the partner has. Those of returns alone are below 0 and give back. What was deducted
 * `before`, by the stored document, has left the balance already: it can be deducted again.
 */
export function balanceChecks(
  { fund, fees }: Deductions,
  { money, cost }: CustomerAccount,
  before = none,
): string | undefined {
  const over = (deducted: number, held: number, balance: NumberLike) => {
    const usable = exact(numberOf(balance) + Math.max(0, held));
    return deducted > Math.max(0, held) && exceeds(deducted, usable, tolerance) ? usable : undefined;
  };
  const usableFund = over(fund, before.fund, money);
  if (usableFund !== undefined) return `资金抵扣不能超出资金余额:${usableFund}`;
  const usableFees = over(fees, before.fees, cost);
  return usableFees === undefined ? undefined : `费用抵扣不能超出费用余额:${usableFees}`;
}
