/** Receipts, payments and returns that the balances of a partner don't show yet. */
const held = {
  customer: { money: 5, return: 4 },
  supplier: { money: 6, return: 2 },
} as const;

/**
 * What a partner `a` of the accounts table may still use of his fund and fees: his balances less what synchronised
 * documents, not yet booked, will take. Documents entered on this device don't count.
 */
export function usableBalances(partner: keyof typeof held): string {
  const kinds = held[partner];
  const sum = (amount: string) => `(select total(${amount}) from business b
    where b.companyId = a.companyId and b.merchantId = a.${partner}Id
      and (b.type = ${kinds.money} and b.status in (2, 3)
        or b.type = ${kinds.return} and b.financialStatus > 1 and b.financialStatus < 4))`;
  const fund = `case b.type when ${kinds.money} then b.fund
    else coalesce(b.totalAmount, 0) - coalesce(b.fund, 0) - coalesce(b.fees, 0) end`;
  return `round(coalesce(a.money, 0) - ${sum(fund)}, 6) as leftMoney,
    round(coalesce(a.cost, 0) - ${sum('b.fees')}, 6) as leftCost`;
}
