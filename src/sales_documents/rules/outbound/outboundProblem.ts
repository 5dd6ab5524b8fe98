import {
  checkAccounts,
  checkBalance,
  checkBooked,
  checkLimits,
  checkLines,
  checkTerms,
  documentStatus,
  type Finding,
  isBooked,
  isPrepaid,
  type LineCheck,
  type MoneyWords,
  movesTooMuch,
  orderLineChecks,
  repeatedGoods,
  type SaleCompany,
  type SaleDocument,
  type SaleLookups,
  type SaveProblem,
  sellerProblem,
  spokenFailure,
  type WrongLines,
  warehouseProblem,
  wrongLines,
} from '@/documents/rules';

const cent = 0.01;

const lineChecks = ({ stockViewPrice }: SaleCompany): readonly LineCheck[] =>
  orderLineChecks({
    priced: stockViewPrice,
    noDate: '的生产日期请输入2000-01-01格式的生产日期!',
    badDate: '生产日期格式不正确',
    daysAhead: 1,
  });

const words: MoneyWords = {
  fundOver: ({ fund, usableFund }) => `${fund}不能大于${usableFund}`,
  feesOver: ({ fees, usableFees }) => `${fees}不能超出${usableFees}`,
  prepaidUnequal: ({ fund, fees, total, cut, deduction }) =>
    `${fund}${fees}不等于${total}${deduction}${cut}，不能提交！`,
  paidOver: ({ accounts, fund, fees, total, cut, deduction, discount }) =>
    `${accounts}${fund}${fees}大于${total}${deduction}${cut}${discount}，不能提交！如果已经收款，请建立收款单对多余款项上账`,
};

/** The lines of a document that can't be saved. */
export function wrongInOutbound({ sales, gifts }: SaleDocument, company: SaleCompany): WrongLines {
  return wrongLines([[...sales, ...gifts]], lineChecks(company), company);
}

function moneyFindings(document: SaleDocument, status: number): Finding[] {
  const { header, stored } = document;
  if (isBooked(document)) return [{ ends: checkBooked(stored?.header ?? {}, header) }];
  const money = { ...document, amounts: header };
  // What a prepaid document leaves open does not hold up its audit, but no more is taken than it costs.
  const passes = isPrepaid(document) && status === documentStatus.audited && !movesTooMuch(header, [], cent);
  return [{ ends: checkLimits(money, words) }, !passes && checkBalance(money, words)];
}

/** Why a document can't be saved with this status. */
export function outboundProblem(
  document: SaleDocument,
  company: SaleCompany,
  lookups: Pick<SaleLookups, 'warehouses' | 'departments'>,
  status: number,
): SaveProblem | undefined {
  const all = [...document.sales, ...document.gifts];
  const priced = company.stockViewPrice;
  // Of several waiting messages the last one speaks: the warehouse before the money, and that before the lines.
  return spokenFailure([
    { ends: sellerProblem(document, company, lookups) },
    { ends: repeatedGoods('销售商品:', all) },
    { ends: checkTerms(document, priced ? undefined : []) },
    checkAccounts(document),
    checkLines(all, lineChecks(company), company),
    ...(priced ? moneyFindings(document, status) : []),
    warehouseProblem(document, lookups),
  ]);
}
