import { useEffect, useState } from 'react';
import { getTypeName, zhTP } from '@/core/dictionaries';
import { type Post, useLock, useSubmit } from '@/core/forms';
import { refresh, useLogin } from '@/core/login';
import { goBack, replaceRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { BottomBar, Button, Group, toast } from '@/core/ui';
import {
  AccountRows,
  Amount,
  type CashAccount,
  FigurePair,
  lookup,
  MoneyField,
  offerActions,
  useLookups,
  useWork,
} from '@/documents';
import { isNumberText } from '../../rules/deductionInput';
import { emptyMoneyDocument, leftToPay, type MoneyDocument, moneyTotals } from '../../rules/moneyDocument';
import type { PaymentDocument } from '../../rules/paymentDocument';
import {
  openedPayment,
  type PaymentStatus,
  paymentBody,
  paymentProblem,
  paymentStatus,
  settlesTooMuch,
} from '../../rules/paymentEntry';
import { type PaymentKind, type PaymentLine, pickedLine, typedLine } from '../../rules/paymentLines';
import { BusinessDocumentPicker } from '../picker/BusinessDocumentPicker';
import { entryWords } from './entryWords';
import { MoneyBalance } from './MoneyBalance';
import { MoneyEntry } from './MoneyEntry';
import { openSettled } from './openSettled';
import { useBalance } from './useBalance';

interface Props {
  kind: PaymentKind;
  /** The document that is changed. */
  stored?: PaymentDocument;
  /** Whom a new one starts with. */
  start?: MoneyDocument['header'];
  /** Leads back to the screen that opened this one, not to the list. */
  returns?: boolean;
}

const wanted = { workers: lookup.workers, cashAccounts: lookup.cashAccounts };

const money = {
  receipt: {
    list: '收款单列表',
    ...{ amount: '收款金额:', total: '总金额：', paid: '实收金额：', left: '应收余额：' },
  },
  payment: {
    list: '付款单列表',
    ...{ amount: '付款金额', total: '总金额:', paid: '付款金额：', left: '应付余额:' },
  },
} as const;

const aboutAccount = ({ accountNumber, accountType, accountPerson, note }: Partial<CashAccount>) =>
  [
    [
      ['结算账号:', accountNumber],
      ['账户类型:', getTypeName(zhTP, accountType)],
    ],
    [
      ['户名:', accountPerson],
      ['备注:', note],
    ],
  ] as const;

/** Settles documents of a customer or supplier. */
export function PaymentEntry({ kind, stored, start, returns }: Props) {
  const said = money[kind];
  const { side, discount: discountLabel } = entryWords[kind];
  const user = useLogin(({ login }) => login);
  const work = useWork(
    () => (stored ? openedPayment(kind, stored) : emptyMoneyDocument<PaymentLine>(start)),
    moneyTotals<PaymentLine>,
  );
  const { document, current, change, noteHeader } = work;
  const { header, lines, accounts, sums } = document;
  const { lists } = useLookups(wanted);
  const balance = useBalance(side, header.partnerId);
  useEffect(() => {
    noteHeader({ workerId: current().header.workerId ?? user.workerId });
  }, [user.workerId, current, noteHeader]);

  const lock = useLock();
  const [refused, setRefused] = useState(false);
  const problem = () => {
    const { sums: now } = current();
    const unknown = now.fund > 0 || now.fees > 0 ? balance.missing() : undefined;
    const words = unknown ?? paymentProblem(kind, current(), balance.account);
    setRefused(words !== undefined);
    return words;
  };
  const saveAs = (status: PaymentStatus) => ({
    lock,
    checks: [problem],
    checkMs: 2000,
    send: (post: Post) =>
      post(
        status === paymentStatus.audited ? '/payment/check' : '/payment/save',
        paymentBody(kind, current(), { id: stored?.id ?? 0, status, workers: lists.workers, stored }),
      ),
    on: {
      0: () => {
        refresh(said.list);
        if (returns) goBack();
        else replaceRoute(said.list);
      },
    },
  });
  const kept = useSubmit(saveAs(paymentStatus.kept));
  const done = useSubmit(saveAs(paymentStatus.done));
  const audited = useSubmit(saveAs(paymentStatus.audited));
  const operate = () =>
    offerActions(undefined, [
      { text: '暂存', run: kept.submit },
      { text: '完成', run: done.submit },
      { text: '审核', run: audited.submit },
    ]);

  const takesNumber = (text: string) => {
    const number = isNumberText(text) && (kind === 'receipt' || text !== '-');
    if (!number) toast.fail('请输入数字！', 1000);
    return number;
  };
  // From a visit, what waits for its audit can't be settled yet.
  const narrowed = start?.partnerId
    ? { status: [4], financialStatus: [1, 2, 3] }
    : { status: null, financialStatus: null };
  const deducted = (caption: string, amount: number) =>
    kind === 'receipt' && Math.abs(amount) >= 0.01 && ([caption, amount] as const);
  const deductions = [deducted('资金抵扣：', sums.fund), deducted('费用抵扣：', sums.fees)];

  return (
    <MoneyEntry
      kind={kind}
      work={work}
      stored={stored}
      workers={lists.workers}
      account={balance.account}
      picker={(merchantId, take, leave) =>
        kind === 'receipt' ? (
          <BusinessDocumentPicker
            type={0}
            params={{ merchantId, ...narrowed }}
            close={(chosen) => take(chosen.map((document) => pickedLine(kind, document)))}
            leave={leave}
          />
        ) : (
          <BusinessDocumentPicker
            type={1}
            params={{ merchantId }}
            close={(chosen) => take(chosen.map((document) => pickedLine(kind, document)))}
            leave={leave}
          />
        )
      }
      typed={(line, field, text) => typedLine(kind, line, field, text)}
      onOpen={kind === 'receipt' ? openSettledSale : undefined}
      errorOf={(line) => (refused && settlesTooMuch(kind, line) ? '超过了应结金额' : undefined)}
      saving={lock.busy}
      footer={
        <BottomBar>
          <Button title="操作" busy={lock.busy} onPress={operate} />
        </BottomBar>
      }
    >
      <Group divided>
        <AccountRows
          rows={accounts}
          accounts={lists.cashAccounts}
          account="选择账户"
          money={said.amount}
          placeholder="输入金额"
          fullText="最多只能有5个账户"
          signed={sums.payableMoney < 0}
          about={aboutAccount}
          takes={takesNumber}
          onChange={(rows) => change((old) => ({ ...old, accounts: rows }))}
        />
      </Group>
      <Group divided>
        <Amount caption={said.total} value={toFixed(sums.payableMoney)} />
        <Amount caption={said.paid} value={toFixed(sums.paidMoney)} />
        <Amount caption={said.left} value={toFixed(leftToPay(document))} decides />
        {deductions.some(Boolean) && <FigurePair figures={deductions} />}
        <MoneyBalance account={balance.account} />
        {lines.length > 0 && (
          <MoneyField
            label={discountLabel}
            value={header.discount}
            placeholder={kind === 'receipt' ? '请填写' : ' '}
            takes={takesNumber}
            onChange={(discount) => noteHeader({ discount })}
          />
        )}
      </Group>
    </MoneyEntry>
  );
}

const openSettledSale = openSettled('sales');
