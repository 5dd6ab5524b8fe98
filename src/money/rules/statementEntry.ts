import { exceeds, imgHost } from '@/core/numbers';
import { problemsOf } from '@/core/problem';
import { type CustomerAccount, named, sentAmount } from '@/documents/rules';
import { balanceChecks } from './balanceChecks';
import type { Side } from './documentKinds';
import { emptyMoneyDocument, type MoneyDocument, type MoneyProblem, moneyTotals } from './moneyDocument';
import { sum } from './settlementLine';
import type { ReconciliationStatement } from './statement';
import { type ReconciledLine, sentStatementLine, storedStatementLine } from './statementLines';

export type StatementWork = MoneyDocument<ReconciledLine>;

export const statementStatus = { toSettle: 3, settled: 4 } as const;

/** What can't be edited was settled meanwhile, with the deductions that the statement held. */
export const deductsTooMuch = ({ fund, fees, money, fixed }: ReconciledLine) =>
  !fixed && exceeds(Math.abs(sum(fund, fees)), Math.abs(money));

const words = {
  sales: {
    partner: '请选择客户！',
    over: (code = '') => `单据：${code} 本次收款+资金抵扣+费用抵扣不能大于应收金额！`,
  },
  purchase: {
    partner: '请选择供货商！',
    over: (code = '') => `单据${code}本次收款+资金抵扣+费用抵扣不能大于应付金额！`,
  },
} as const;

/** In the order in which the user hears of them. */
export function statementProblems(
  side: Side,
  { header, lines, sums }: StatementWork,
  balance: CustomerAccount,
  /** The sums with which the statement was opened. */
  before?: StatementWork['sums'],
): MoneyProblem[] {
  const short = balanceChecks(sums, balance, before);
  const over = lines.findLast(deductsTooMuch);
  return problemsOf(
    [!header.partnerId, 'partner', words[side].partner],
    [!header.workerId, 'worker', '请选择对账人！'],
    [short !== undefined, 'balance', short ?? ''],
    [over !== undefined, 'lines', words[side].over(over?.busiCode)],
  );
}

interface Staff {
  workers: readonly { id: number; name: string }[];
  stored?: ReconciliationStatement;
}

/** Who reconciles, also when he has left the company. */
export const reconcilerOf = ({ workerId }: StatementWork['header'], { workers, stored }: Staff) =>
  named(workers, workerId, { id: stored?.reconcileId, name: stored?.reconcileName });

export function statementBody(side: Side, document: StatementWork, staff: Staff) {
  const { header, lines, vouchers } = document;
  const { stored } = staff;
  const {
    code: _,
    createdTime: __,
    totalDiscount: ___,
    ...kept
  } = stored ?? ({} as Partial<ReconciliationStatement>);
  const { partnerId, partnerName, workerId, discount, note } = header;
  const partner =
    side === 'sales'
      ? { customerId: partnerId, customerName: partnerName }
      : { supplierId: partnerId, supplierName: partnerName };
  const [voucher1Url = '', voucher2Url = ''] = vouchers.map(({ url = '' }) => url.replace(imgHost, ''));
  return {
    ...kept,
    ...partner,
    note,
    voucher1Url,
    voucher2Url,
    reconcileId: workerId,
    reconcileName: reconcilerOf(header, staff),
    discount: sentAmount(discount),
    status: statementStatus.toSettle,
    businessNumber: lines.length,
    businessList: lines.map(sentStatementLine),
    id: stored?.id ?? null,
  };
}

export type StatementBody = ReturnType<typeof statementBody>;

const vouchersOf = ({ voucher1Url, voucher2Url }: ReconciliationStatement) =>
  [voucher1Url, voucher2Url].flatMap((url) => (url ? [{ url }] : []));

/** A stored statement, to be changed or read. */
export function openedStatement(side: Side, stored: ReconciliationStatement): StatementWork {
  const { customerId, customerName, supplierId, supplierName, reconcileId, discount, note } = stored;
  const partner =
    side === 'sales'
      ? { partnerId: customerId, partnerName: customerName }
      : { partnerId: supplierId, partnerName: supplierName };
  return moneyTotals({
    ...emptyMoneyDocument<ReconciledLine>({ ...partner, workerId: reconcileId, discount, note }),
    lines: (stored.businessList ?? []).map((line) => storedStatementLine(side, line)),
    vouchers: vouchersOf(stored),
  });
}

/** What a statement in a list is still owed. */
export const leftOfStatement = (row: ReconciliationStatement): number =>
  sum(row.totalReceivable, -sum(row.discount, row.paidMoney, row.totalFund, row.totalFees));
