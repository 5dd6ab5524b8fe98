import {
  type CheckStep,
  checkAccounts,
  checkBalance,
  checkBooked,
  checkLimits,
  checkLines,
  checkTerms,
  documentStatus,
  isBooked,
  isPrepaid,
  type LineCheck,
  lastDuplicate,
  type MoneyWords,
  missing,
  orderLineChecks,
  type SaleCompany,
  type SaleDocument,
  type SaleLookups,
  spokenFailure,
  type WrongLines,
  wrongLines,
} from '@/documents/rules';

const lineChecks = ({ stockViewPrice }: SaleCompany): readonly LineCheck[] =>
  orderLineChecks({
    price: stockViewPrice ? 'saleUnitPrice' : undefined,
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

function moneySteps(document: SaleDocument, status: number): CheckStep[] {
  const { header, stored } = document;
  if (isBooked(document)) return [{ ends: true, check: () => checkBooked(stored?.header ?? {}, header) }];
  const money = { ...document, amounts: header };
  // What a prepaid document leaves open is no obstacle to its audit.
  const tested = !isPrepaid(document) || status !== documentStatus.audited;
  return [
    { ends: true, check: () => checkLimits(money, words) },
    { check: () => (tested ? checkBalance(money, words) : undefined) },
  ];
}

/** Why a document can't be saved with this status, in the words for the user. */
export function outboundProblem(
  document: SaleDocument,
  company: SaleCompany,
  { warehouses }: Pick<SaleLookups, 'warehouses'>,
  status: number,
): string | undefined {
  const { header, sales, gifts } = document;
  const all = [...sales, ...gifts];
  const repeated = lastDuplicate(all);
  // Of several waiting messages the last one speaks: the warehouse before the money, and that before the lines.
  return spokenFailure([
    { ...missing(header.companyWorkerId, '请选择业务员'), ends: true },
    { ...missing(!company.saleDepartment || header.departId, '请选择营销部门'), ends: true },
    { ends: true, check: () => repeated && `销售商品:${repeated.goodsName}有重复,请处理!` },
    { ends: true, check: () => checkTerms(document) },
    { check: () => checkAccounts(document) },
    { check: () => checkLines(all, lineChecks(company), company) },
    ...(company.stockViewPrice ? moneySteps(document, status) : []),
    missing(
      warehouses.some(({ id }) => id === header.warehouseId),
      '仓库不正确或者没有选择仓库',
    ),
  ]);
}
