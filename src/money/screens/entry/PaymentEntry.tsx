/*
 * Lets a user fill in, change and send a receipt or a payment. PaymentEntry asks StoredOrNew for
 * the stored document, and Payment turns that, or an empty document with the given start, into the
 * working copy held by useWork. The form parts read and change this one copy. Choosing an action
 * runs the checks first, then builds the request body from the copy's current state and posts it;
 * the handler under 0 leads back to the list or the previous screen.
 */
import type { Ask } from '@/core/api';
import { orSay, StoredOrNew, useLookups, useSubmit, useToList } from '@/core/forms';
import { useHeader } from '@/core/nav';
import { offerActions } from '@/core/records';
import { lookup, postAs, useNamedWriter, useWork, useWriter } from '@/documents';
import { emptyMoneyDocument, type MoneyDocument, moneyTotals } from '../../rules/moneyDocument';
import type { PaymentDocument } from '../../rules/paymentDocument';
import {
  openedPayment,
  type PaymentStatus,
  payerOf,
  paymentBody,
  paymentProblems,
  paymentStatus,
  settlesTooMuch,
} from '../../rules/paymentEntry';
import { type PaymentKind, type PaymentLine, pickedLine, typedLine } from '../../rules/paymentLines';
import { loadPayment } from '../loadPayment';
import { entryWords } from './entryWords';
import { MoneyEntry } from './MoneyEntry';
import { PaymentMoney } from './PaymentMoney';
import { useBalance } from './useBalance';
import { useMoneyChecks } from './useMoneyChecks';

interface Props {
  kind: PaymentKind;
  /** Whom a new one starts with. */
  start?: MoneyDocument['header'];
  /** Leads back to the screen that opened this one, not to the list. */
  returns?: boolean;
}

/**
 * Kept outside the component so that useLookups gets the same object on every render.
 */
const wanted = {
  workers: (ask: Ask) => orSay(lookup.workers(ask)),
  cashAccounts: (ask: Ask) => orSay(lookup.cashAccounts(ask)),
};
const lists = { receipt: '收款单列表', payment: '付款单列表' } as const;

/** Settles documents of a customer or supplier. */
function Payment({ kind, stored, start, returns }: Props & { stored?: PaymentDocument }) {
  const user = useWriter();
  const work = useWork(
    () => (stored ? openedPayment(kind, stored) : emptyMoneyDocument<PaymentLine>(start)),
    moneyTotals<PaymentLine>,
  );
  // document belongs to this render and is what the form draws; current() is called later, when
  // the body is built.
  const { document, current, noteHeader } = work;
  // The worker goes into the header of the working copy, not into separate state, so it is sent
  // along with the rest of the document.
  useNamedWriter(document.header.workerId, ({ workerId }) => noteHeader({ workerId }));
  const { lists: choices, refilling } = useLookups(wanted);
  // Both the payer's name on screen and the sent body are worked out from this object, so they
  // rest on the same workers, user and stored document.
  const staff = { workers: choices.workers, user, stored };
  // The side comes from the kind: a receipt reads the account on the sales side, a payment on the
  // purchase side.
  const balance = useBalance(entryWords[kind].side, document.header.partnerId);

  const toList = useToList(lists[kind], { returns });
  const { check, refused } = useMoneyChecks(work, balance, (now, account) =>
    paymentProblems(kind, now, account),
  );
  const { submit, busy } = useSubmit({
    checks: [refilling(check)],
    checkMs: 2000,
    // Kept and done both post to /payment/save and differ only in the status given to paymentBody;
    // audited alone posts to /payment/check. The body uses current() because document would be the
    // one from the render that created this closure.
    send: (post, status: PaymentStatus) =>
      postAs(
        post,
        status === paymentStatus.audited ? 'audited' : 'kept',
        { kept: '/payment/save', audited: '/payment/check' },
        paymentBody(kind, current(), { ...staff, status }),
      ),
    on: { 0: toList },
  });
  // Each choice hands its status to submit, which passes it on to send as the second argument.
  const operate = () =>
    offerActions(undefined, [
      { text: '暂存', run: () => submit(paymentStatus.kept) },
      { text: '完成', run: () => submit(paymentStatus.done) },
      { text: '审核', run: () => submit(paymentStatus.audited) },
    ]);

  // From a visit, what waits for its audit can't be settled yet.
  const narrowed = start?.partnerId
    ? { status: [4], financialStatus: [1, 2, 3] }
    : { status: null, financialStatus: null };
  return (
    <MoneyEntry
      kind={kind}
      work={work}
      stored={stored}
      workers={choices.workers}
      workerName={payerOf(document.header, staff)}
      account={balance.account}
      picker={{
        type: kind === 'receipt' ? 0 : 1,
        // Only a receipt adds the filter: for a payment the condition is false, and spreading
        // false adds nothing, so merchantId goes alone. A receipt started with a partner asks for
        // status [4] and financialStatus [1, 2, 3]; one started without sends null for both.
        params: (merchantId) => ({ merchantId, ...(kind === 'receipt' && narrowed) }),
        toLine: (document) => pickedLine(kind, document),
      }}
      typed={(line, { field, text }) => typedLine(kind, line, field, text)}
      refused={refused}
      tooMuch={(line) => settlesTooMuch(kind, line)}
      save={{ title: '操作', busy, onPress: operate }}
    >
      <PaymentMoney
        kind={kind}
        work={work}
        choices={choices.cashAccounts}
        balance={balance.account}
        refused={refused}
      />
    </MoneyEntry>
  );
}

/** A new receipt or payment, or the stored one with this id. */
export function PaymentEntry({ id = 0, ...props }: Props & { id?: number }) {
  // With id 12 a payment is titled 修改付款单; with id 0 the title is passed as undefined.
  useHeader({ title: id > 0 ? `修改${entryWords[props.kind].document}` : undefined });
  return (
    <StoredOrNew id={id} load={loadPayment}>
      {(stored) => <Payment {...props} stored={stored && { ...stored, id }} />}
    </StoredOrNew>
  );
}
