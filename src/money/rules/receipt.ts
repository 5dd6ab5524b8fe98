import { type NumberLike, numberOf } from '@/core/numbers';
import { type AccountRow, accountRow, type CustomerAccount } from '@/documents/rules';

/** A business document that a receipt settles, wholly or in part. */
export interface SettledLine {
  businessId: number;
  busiCode: string;
  type: number;
  subType: number;
  busiTotalAmount: number;
  busiDiscount: number;
  /** Settled before this receipt. */
  busiReceived: number;
  /** Owed before this receipt's deductions, and after them. */
  premoney: number;
  money: number;
  fund: NumberLike;
  fees: NumberLike;
  /** Received for this document now. */
  payableMoney: NumberLike;
}

export interface Receipt {
  header: {
    code?: string;
    partnerId?: number;
    partnerName?: string;
    workerId?: number;
    discount?: NumberLike;
    note?: string | null;
    payableMoney: number;
    paidMoney: number;
  };
  lines: SettledLine[];
  accounts: AccountRow[];
  vouchers: { url: string }[];
  balance: CustomerAccount;
}

export const emptyReceipt = (): Receipt => ({
  header: { payableMoney: 0, paidMoney: 0 },
  lines: [],
  accounts: [accountRow()],
  vouchers: [],
  balance: {},
});

const sum = <Row>(rows: readonly Row[], value: (row: Row) => NumberLike) =>
  rows.reduce((total, row) => total + numberOf(value(row)), 0);

export function receiptTotals(receipt: Receipt): Receipt {
  const payableMoney = sum(receipt.lines, (line) => line.payableMoney);
  const paidMoney = sum(receipt.accounts, (row) => row.money);
  return { ...receipt, header: { ...receipt.header, payableMoney, paidMoney } };
}

/** A deduction lowers what is received for the document. */
export function deducted(line: SettledLine, field: 'fund' | 'fees', typed: string): SettledLine {
  const next = { ...line, [field]: typed };
  const money = next.premoney - numberOf(next.fund) - numberOf(next.fees);
  return { ...next, money, payableMoney: money };
}

export function receiptProblem({ header, lines }: Receipt): string | undefined {
  if (!header.partnerName) return '请选择客户！';
  if (!header.workerId) return '请选择收款人！';
  if (lines.length === 0) return Math.abs(header.paidMoney) < 0.01 ? '实收金额必须大于0!' : undefined;
  const { payableMoney, paidMoney } = header;
  const discount = numberOf(header.discount);
  const apart = Math.abs(payableMoney - discount - paidMoney) > 0.01;
  return apart ? `单据总额${payableMoney}必须等于优惠${discount}+收款金额${paidMoney}` : undefined;
}
