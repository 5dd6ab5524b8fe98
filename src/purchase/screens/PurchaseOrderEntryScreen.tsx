import { cgStorageName } from '@/core/constants';
import { useDraft, useSubmit, useToList } from '@/core/forms';
import { useOwnHandler } from '@/documents';
import { fromDraft, offerOrder, orderDraft, type PurchaseDraft } from '../rules/document/drafts';
import { emptyPurchase } from '../rules/document/purchaseDocument';
import { purchaseTotals } from '../rules/document/purchaseTotals';
import { newOrderBody, newOrderRules } from '../rules/order/newOrder';
import { NewPurchaseEntry } from './entry/NewPurchaseEntry';
import { useFirstAccount } from './entry/useFirstAccount';
import { usePurchase } from './entry/usePurchase';

export default function PurchaseOrderEntryScreen() {
  const purchase = usePurchase({
    rules: newOrderRules,
    start: emptyPurchase,
    total: purchaseTotals,
    opened: true,
    terms: 'always',
    returnsNeedCredit: true,
  });
  const { work, lists, check } = purchase;
  const { current, change } = work;
  const toList = useToList('采购订单列表');
  useOwnHandler(work, true);
  useFirstAccount(work, lists.cashAccounts);

  const draft = useDraft<PurchaseDraft>({
    key: cgStorageName,
    offered: offerOrder,
    read: (kept) => change((old) => fromDraft(kept, old)),
    write: () => orderDraft(current()),
  });

  const { submit, busy } = useSubmit({
    checks: [check],
    draft,
    send: (post) => post('/app/purchase/save', newOrderBody(current(), lists)),
    on: { 0: toList },
  });
  return <NewPurchaseEntry {...purchase} busy={busy} onSave={submit} />;
}
