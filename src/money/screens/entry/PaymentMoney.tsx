/*
 * Draws the money side of a receipt or payment: the cash account rows, the totals, what is left,
 * the partner's balance and the discount. It keeps no state of its own. Figures come from
 * work.document, and edits go back through work, the account rows with change and the discount
 * with noteHeader, so the sums shown are those of the shared document.
 */
import { getTypeName, zhTP } from '@/core/dictionaries';
import { toFixed } from '@/core/numbers';
import { type FactsProps, Group, Pointed } from '@/core/ui';
import {
  AccountRows,
  Amount,
  type CashAccount,
  type CustomerAccount,
  MoneyField,
  type Work,
} from '@/documents';
import { leftToPay } from '../../rules/moneyDocument';
import type { PaymentWork } from '../../rules/paymentEntry';
import type { PaymentKind } from '../../rules/paymentLines';
import { deductionSums } from './deductionSums';
import { entryWords } from './entryWords';
import { MoneyBalance } from './MoneyBalance';
import { takesAmount } from './takesAmount';
import type { RefusedMoney } from './useMoneyChecks';

interface Props {
  kind: PaymentKind;
  work: Work<PaymentWork>;
  /** The cash accounts of the company. */
  choices: readonly CashAccount[];
  balance: CustomerAccount;
  /**
   * Its 'money' problem is pointed out at the account rows, and the same object goes on to
   * MoneyBalance.
   */
  refused: RefusedMoney;
}

const words = {
  receipt: {
    amount: '收款金额:',
    total: '总金额：',
    paid: '实收金额：',
    left: '应收余额：',
    discount: '请填写',
  },
  payment: { amount: '付款金额', total: '总金额:', paid: '付款金额：', left: '应付余额:', discount: '' },
} as const;

/**
 * Takes the colon first and the account second, so one layout serves both punctuations. A missing
 * account number or note yields false in place of its pair, while holder and type are listed
 * regardless.
 */
const aboutAccount =
  (colon: string) =>
  ({ accountNumber, accountType, accountPerson, note }: Partial<CashAccount>): FactsProps['lines'] => [
    [Boolean(accountNumber) && [`结算账号${colon}`, accountNumber]],
    [
      [`户名${colon}`, accountPerson],
      [`账户类型${colon}`, getTypeName(zhTP, accountType)],
    ],
    [Boolean(note) && [`备注${colon}`, note]],
  ];

/**
 * Made once here, so AccountRows gets the same function on every render. Receipts use the
 * half-width colon, payments the full-width one.
 */
const about = { receipt: aboutAccount(':'), payment: aboutAccount('：') };

/** The cash accounts that a receipt or payment goes through, and whether they cover its documents. */
export function PaymentMoney({ kind, work, choices, balance, refused }: Props) {
  const { document, change, noteHeader } = work;
  // The sign of sums.payableMoney sets signed for both the account rows and the discount: at -50
  // both get true, at 0 or 50 both get false. An empty lines array hides the discount field,
  // though a discount already in the header stays there.
  const { header, lines, accounts, sums } = document;
  const said = words[kind];
  // The kind matters to takesAmount: on a payment a lone minus sign is refused. A refused text
  // also raises a toast there, so nothing more needs to be said here.
  const takes = (text: string) => takesAmount(text, kind);
  return (
    <>
      <Group divided>
        <Pointed problem={refused.problemOf('money')}>
          <AccountRows
            rows={accounts}
            accounts={choices}
            account="选择账户"
            money={said.amount}
            placeholder="输入金额"
            fullText="最多只能有5个账户"
            signed={sums.payableMoney < 0}
            about={about[kind]}
            takes={takes}
            onChange={(rows) => change((old) => ({ ...old, accounts: rows }))}
          />
        </Pointed>
      </Group>
      <Group divided>
        <Amount caption={said.total} value={toFixed(sums.payableMoney)} />
        <Amount caption={said.paid} value={toFixed(sums.paidMoney)} />
        <Amount caption={said.left} value={toFixed(leftToPay(document))} decides />
        {kind === 'receipt' && deductionSums(sums)}
        <MoneyBalance account={balance} refused={refused} />
        {lines.length > 0 && (
          <MoneyField
            label={entryWords[kind].discount}
            value={header.discount}
            placeholder={said.discount}
            signed={sums.payableMoney < 0}
            takes={takes}
            onChange={(discount) => noteHeader({ discount })}
          />
        )}
      </Group>
    </>
  );
}
