/*
 * Turns a stored receipt or payment into a document under work, checks it, and builds the body
 * that saves it. `openedPayment` maps the stored items and accounts and adds up the sums;
 * `paymentProblems` and `paymentBody` then read those sums without recalculating them. After any
 * change to lines or accounts `moneyTotals` therefore has to run before either is called. The
 * kind, receipt or payment, selects the wording, the limits and the shape of what is sent.
 */
import { exceeds, numberOf } from '@/core/numbers';
import { problemsOf } from '@/core/problem';
import { type AccountRow, accountRow, type CustomerAccount, named, sentAmount } from '@/documents/rules';
import { balanceChecks } from './balanceChecks';
import { keyOf } from './documentKinds';
import {
  emptyMoneyDocument,
  leftToPay,
  type MoneyDocument,
  type MoneyProblem,
  moneyTotals,
} from './moneyDocument';
import type { PaymentAccount, PaymentDocument } from './paymentDocument';
import { type PaymentKind, type PaymentLine, sentItem, storedLine } from './paymentLines';
import { sum } from './settlementLine';

export type PaymentWork = MoneyDocument<PaymentLine>;

/**
 * A document that is `done` still waits for its audit; `audited` is the step after it.
 */
export const paymentStatus = { kept: 0, done: 1, audited: 2 } as const;
export type PaymentStatus = (typeof paymentStatus)[keyof typeof paymentStatus];

/**
 * `paid` and `over` are fragments that `paymentProblems` sets into longer sentences; the others
 * are shown whole.
 */
const words = {
  receipt: {
    partner: '请选择客户！',
    worker: '请选择收款人！',
    nothing: '实收金额必须大于0!',
    paid: '收款金额',
    over: '本次收款+资金抵扣+费用抵扣不能大于应收金额！',
  },
  payment: {
    partner: '请选择供货商！',
    worker: '请选择付款人！',
    nothing: '付款金额必须大于0',
    paid: '付款金额',
    over: '本次付款+资金抵扣+费用抵扣不能大于应付！',
  },
} as const;

/** What of the account list does not belong to a document. */
const accountOnly = {
  receipt:
    'note initialMoney receiveQr status createdTime updatedTime tenantId revision createdBy updatedBy companyId',
  payment: 'note initialMoney receiveQr status createdTime updatedTime',
} as const;

/**
 * More would be settled than the document is owed, or deducted than a payment back could make good. Only purchases and
 * their returns are held to that on payments.
 */
export function settlesTooMuch(kind: PaymentKind, line: PaymentLine): boolean {
  if (kind === 'payment' && !['6/6', '5/2'].includes(keyOf(line))) return false;
  // Deductions of a fixed line were settled earlier, so they aren't tested on their own, though
  // they still count in `settled` below.
  const deducted = line.fixed ? 0 : sum(line.fund, line.fees);
  const settled = sum(line.payableMoney, line.fund, line.fees);
  // Both amounts are needed: with 100 owed, fund 60, fees 50 and -10 to pay, 100 is settled, but
  // 110 is deducted and the line is refused. Absolute values let returns, whose amounts are
  // negative, follow the same limit: -120 against -100 is too much.
  return [deducted, settled].some((amount) => exceeds(Math.abs(amount), Math.abs(line.premoney)));
}

/** In the order in which the user hears of them. */
export function paymentProblems(
  kind: PaymentKind,
  document: PaymentWork,
  balance: CustomerAccount,
): MoneyProblem[] {
  const { header, lines, sums } = document;
  const { payableMoney, paidMoney } = sums;
  const said = words[kind];
  // With lines, payable money less discount must equal what was paid: 100 - 5 - 95 leaves 0 and
  // passes, while 90 paid leaves 5 and fails. Without lines only an amount of at least 0.01 is
  // asked for, and a negative one counts too.
  const settles = lines.length > 0;
  const short = balanceChecks(sums, balance);
  // If several lines settle too much, the last of them is named in the message.
  const over = lines.findLast((line) => settlesTooMuch(kind, line));
  // The texts are built even where their condition is false, hence the fallbacks for `short` and
  // `over`.
  return problemsOf(
    [!header.partnerName, 'partner', said.partner],
    [!header.workerId, 'worker', said.worker],
    [!settles && Math.abs(paidMoney) < 0.01, 'money', said.nothing],
    [
      settles && exceeds(Math.abs(leftToPay(document)), 0),
      'money',
      `单据总额${payableMoney}必须等于优惠${numberOf(header.discount)}+${said.paid}${paidMoney}`,
    ],
    [short !== undefined, 'balance', short ?? ''],
    [over !== undefined, 'lines', `单据${over?.busiCode}${said.over}`],
  );
}

/** The account as the list has it, with what goes through it. */
function sentAccount(kind: PaymentKind, { accountId, account = {}, money }: AccountRow) {
  // The account's own id must not pass for the id of the row. Payments drop fewer fields than
  // receipts: `companyId`, for one, stays on a payment.
  const left = new Set(['id', ...accountOnly[kind].split(' ')]);
  const fields = Object.entries(account).filter(([field]) => !left.has(field));
  // `accountId` and `money` come last so that the values of the row replace those of the listed
  // account.
  return { ...(Object.fromEntries(fields) as Omit<PaymentAccount, 'id'>), accountId, money };
}

interface Staff {
  workers: readonly { id: number; name: string }[];
  /** Who is signed in: he pays or receives unless another is chosen, also before the workers have come. */
  user: { workerId?: number; realname?: string };
  stored?: PaymentDocument;
}

/** Who pays or receives, also when he has left the company. */
export function payerOf({ workerId }: PaymentWork['header'], { workers, user, stored }: Staff) {
  // A stored document falls back on its own payer, not on whoever is signed in, so opening another
  // person's document doesn't change the name. The stored id may be text and is made a number to
  // compare with the list.
  const payer = stored
    ? { id: numberOf(stored.workerId), name: stored.workerName }
    : { id: user.workerId, name: user.realname };
  return named(workers, workerId, payer);
}

export function paymentBody(
  kind: PaymentKind,
  document: PaymentWork,
  { status, ...staff }: Staff & { status: PaymentStatus },
) {
  const { header, lines, accounts, vouchers, sums } = document;
  const { stored } = staff;
  // The stored code and creation time are left out of the body; other stored fields go back unless
  // an entry below replaces them.
  const { code: _, createdTime: __, ...kept } = stored ?? ({} as Partial<PaymentDocument>);
  const { workerId, discount, ...choices } = header;
  // Without lines the discount is sent as 0, matching `leftToPay`, which ignores it then. Account
  // rows with no money are dropped, but negative ones stay. A null id marks a new document.
  return {
    ...kept,
    ...choices,
    payableMoney: sums.payableMoney,
    paidMoney: sums.paidMoney,
    workerId: kind === 'receipt' ? String(workerId) : workerId,
    workerName: payerOf(header, staff),
    discount: lines.length > 0 ? sentAmount(discount) : 0,
    paymentItemList: lines.map((line) => sentItem(kind, line)),
    paymentAccountList: accounts.filter(({ money }) => numberOf(money)).map((row) => sentAccount(kind, row)),
    paymentReceiptVoList: vouchers.length > 0 ? vouchers : null,
    type: kind === 'receipt' ? (0 as const) : (1 as const),
    status,
    id: stored?.id ?? null,
  };
}

export type PaymentBody = ReturnType<typeof paymentBody>;

/**
 * The whole stored account is kept in the row, so that `sentAccount` can send back fields the
 * screen doesn't show.
 */
const storedAccount = (account: PaymentAccount): AccountRow =>
  accountRow({
    accountId: account.accountId,
    accountName: account.accountName,
    money: account.money,
    account,
  });

export function openedPayment(kind: PaymentKind, stored: PaymentDocument): PaymentWork {
  const { partnerId, partnerName, workerId, discount, note } = stored;
  const { paymentItemList = [], paymentAccountList = [], paymentReceiptVoList = [] } = stored;
  // A worker id of 0 becomes undefined, so it counts as not chosen.
  const empty = emptyMoneyDocument<PaymentLine>({
    partnerId,
    partnerName,
    discount,
    note,
    workerId: numberOf(workerId) || undefined,
  });
  // The sums start at zero and are added up from the opened rows; the totals in `stored` aren't
  // used. A document without accounts gets the one empty row of a new document.
  return moneyTotals({
    ...empty,
    lines: paymentItemList.map((item) => storedLine(kind, item)),
    accounts: paymentAccountList.length > 0 ? paymentAccountList.map(storedAccount) : empty.accounts,
    vouchers: paymentReceiptVoList,
  });
}
