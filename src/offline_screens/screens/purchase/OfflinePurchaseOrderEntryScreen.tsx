import { AnsweredBy } from '@/core/api';
import { storeHere, useSubmit, useToList } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { useOwnHandler } from '@/documents';
import { offlineAnswers, saveCgd } from '@/offline_store';
import {
  emptyPurchase,
  NewPurchaseEntry,
  newOrderBody,
  useFirstAccount,
  usePurchase,
  waitingOrderRules,
  waitingOrderTotals,
} from '@/purchase';
import { useWaitingOrder } from './useWaitingOrder';

function OfflinePurchaseOrder({ id }: { id?: number }) {
  const isNew = !id;
  useHeader({ title: isNew ? '新增采购单（离线）' : '修改采购单（离线）' });
  const purchase = usePurchase({
    rules: waitingOrderRules,
    start: emptyPurchase,
    total: waitingOrderTotals,
    opened: isNew,
    terms: isNew ? 'always' : 'ofChosen',
    returnsNeedCredit: true,
  });
  const { lists, check } = purchase;
  const { work, draft, record } = useWaitingOrder(purchase.work, id);
  useOwnHandler(purchase.work, isNew);
  useFirstAccount(purchase.work, lists.cashAccounts, isNew);
  const toList = useToList('离线采购单据');

  const { submit, busy } = useSubmit({
    record,
    checks: [check],
    draft,
    send: () =>
      storeHere(draft.submission.current, () => saveCgd({ ...newOrderBody(work.current(), lists), id })),
    on: { 0: toList },
  });
  return <NewPurchaseEntry {...purchase} work={work} record={record} busy={busy} onSave={submit} />;
}

/** A purchase order that is written, or changed, without a network. */
export default function OfflinePurchaseOrderEntryScreen() {
  const { id } = useRouteParams<'离线新增采购单'>();
  return (
    <AnsweredBy answers={offlineAnswers}>
      <OfflinePurchaseOrder id={id} />
    </AnsweredBy>
  );
}
