import { equal, exceeds, type NumberLike, numberOf } from '@/core/numbers';
import {
  asShown,
  checkAccounts,
  checkBooked,
  checkLines,
  departmentProblem,
  isBooked,
  moneyFigures,
  movesTooMuch,
  noPrice,
  type SaleCompany,
  type SaleDocument,
  type SaleLookups,
  type SaveProblem,
  spokenFailure,
  type WrongLines,
  wrongLines,
} from '@/documents/rules';
import { soldLineChecks } from '../soldLineChecks';

const lineChecks = soldLineChecks([
  { fails: noPrice('saleUnitPrice', { emptyIsFree: true }), text: '没有填写现售价' },
  { fails: noPrice('reservedNumber3', { emptyIsFree: true }), text: '没有填写原售价' },
]);

const smallest = 0.0001;

const receivableOf = ({ totalAmount, subCost }: SaleDocument['header']) =>
  moneyFigures({ totalAmount, subCost }).receivable;

/** An amount must not go the other way than what it is part of; at 0 either way is wrong. */
function wrongSign(amount: NumberLike, whole: number): '大' | '小' | undefined {
  const value = numberOf(amount);
  if (whole <= 0 && value > 0) return '大';
  return whole >= 0 && value < 0 ? '小' : undefined;
}

/** The last account whose money goes the other way speaks. */
function checkAccountSigns(
  { header, accounts }: SaleDocument,
  { cashAccounts }: Pick<SaleLookups, 'cashAccounts'>,
): SaveProblem | undefined {
  const receivable = receivableOf(header);
  const wrong = accounts.findLast(({ money }) => wrongSign(money, receivable));
  if (!wrong) return undefined;
  const name = cashAccounts.find(({ id }) => id === wrong.accountId)?.shortName ?? wrong.accountName ?? '';
  const text = `${name}金额不能${wrongSign(wrong.money, receivable)}于0，应和应收金额符号相同`;
  return { field: 'accounts', text };
}

function checkDiscount({ header }: SaleDocument): SaveProblem | undefined {
  const total = numberOf(header.totalAmount);
  const sign = wrongSign(header.subCost, total);
  if (sign) return { field: 'subCost', text: `优惠金额不能${sign}于0，应和总差额符号相同` };
  const above = exceeds(Math.abs(numberOf(header.subCost)), asShown(Math.abs(total)), smallest);
  return above ? { field: 'subCost', text: '优惠金额不能大于总差额' } : undefined;
}

function checkFunds({ header }: SaleDocument): SaveProblem | undefined {
  const receivable = receivableOf(header);
  const named = [
    ['fund', '资金上账'],
    ['fees', '费用上账'],
  ] as const;
  for (const [field, name] of named) {
    const sign = wrongSign(header[field], receivable);
    // With nothing to receive, money taken back is refused as too much.
    if (sign && (sign === '大' || receivable > 0)) {
      return { field, text: `${name}不能${sign}于0，应和应收金额符号相同` };
    }
  }
  return undefined;
}

function checkCovered({ header, accounts }: SaleDocument): string | undefined {
  const { totalAmount, subCost, fund, fees } = header;
  const over = movesTooMuch({ totalAmount, subCost, fund, fees }, accounts, smallest);
  return over ? '收款账户总金额+资金上账+费用上账不能大于应收金额!' : undefined;
}

const bookedRules = {
  same: (before: number, now: number) => equal(before, now),
  words: (before: number, now: number) =>
    `单据已交帐,应收金额不能修改!当前应收金额为:(${now});修改前应收金额为:(${before})`,
};

/** Why an adjustment can't be saved. */
export function adjustmentProblem(
  document: SaleDocument,
  company: SaleCompany,
  lookups: Pick<SaleLookups, 'cashAccounts' | 'departments'>,
): SaveProblem | undefined {
  const { header, customerId, sales, stored } = document;
  return spokenFailure([
    { ends: !customerId && '请选择客户！' },
    { ends: !header.companyWorkerId && { field: 'companyWorkerId', text: '请选择业务员！' } },
    { ends: company.saleDepartment && !header.departId && { field: 'departId', text: '请选择营销部门！' } },
    { ends: departmentProblem(document, company, lookups) },
    checkAccounts(document),
    checkAccountSigns(document, lookups),
    { ends: checkDiscount(document) },
    { ends: checkFunds(document) },
    {
      ends: isBooked(document)
        ? checkBooked(stored?.header ?? {}, header, bookedRules)
        : checkCovered(document),
    },
    checkLines(sales, lineChecks, company),
  ]);
}

/** The lines that stop a save. Goods may stand on an adjustment twice. */
export function wrongInAdjustment({ sales }: SaleDocument, company: SaleCompany): WrongLines {
  return wrongLines([sales], lineChecks, company, ({ key = '' }) => key);
}
