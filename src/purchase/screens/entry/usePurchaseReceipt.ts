import { apiRequest } from '@/core/api';
import { companyHas } from '@/core/company';
import { cgrkStorageName } from '@/core/constants';
import { useDraft, useSubmit } from '@/core/forms';
import { goBack, replaceRoute } from '@/core/nav';
import { refresh } from '@/core/refresh';
import {
  documentStatus,
  fundsKeptAs,
  postAs,
  type SavedAs,
  settlementMode,
  useOwnHandler,
  useStored,
} from '@/documents';
import { fromDraft, type PurchaseDraft, receiptDraft } from '../../rules/document/drafts';
import { emptyPurchase, type PurchaseDocument } from '../../rules/document/purchaseDocument';
import { fromStoredReceipt } from '../../rules/document/storedPurchase';
import { receiptBody, receiptRules, receiptTotals } from '../../rules/receipt';
import { openedFrom } from './openedFrom';
import { usePurchase } from './usePurchase';

const openingFunds = fundsKeptAs('cgrkDefaultZjAndFyStorageName');

const load = (id: number) =>
  openedFrom(apiRequest('/inventory/inbound/purchase/detail', { id }), (receipt) => {
    openingFunds.of({ ...receipt, id });
    return fromStoredReceipt(receipt);
  });

const emptyReceipt = (): PurchaseDocument => ({
  ...emptyPurchase(),
  header: { settlement: settlementMode.onDelivery },
});

const offer = { text: '当期有一个正在进行的采购入库单，是否继续？', ok: '继续', cancel: '新增' };

/** A new receipt (`id` 0) or a stored one under work, and the two ways to save it. */
export function usePurchaseReceipt(id: number) {
  const isNew = !(id > 0);
  const priced = companyHas('stockViewPrice');
  const record = useStored(id, load, (stored) => change(() => stored));
  const { work, lists, check, wrong } = usePurchase({
    rules: receiptRules(priced),
    start: emptyReceipt,
    total: receiptTotals(priced),
    opened: !record || record.value,
    terms: 'ofChosen',
  });
  const { current, change, chooseSupplier } = work;

  useOwnHandler(work, isNew);

  const draft = useDraft<PurchaseDraft>({
    key: cgrkStorageName,
    keepWhile: isNew,
    offered: ({ P1 = [] }) => (P1.length > 0 ? offer : undefined),
    read: (kept) => {
      openingFunds.forget();
      change((old) => fromDraft(kept, old));
      // The client was closed before the supplier had told his terms: they count as if he had just been chosen.
      if (kept.MerId && !kept.SA) chooseSupplier({ id: kept.MerId, name: kept.B?.merchantName });
    },
    write: () => receiptDraft(current()),
  });

  const saving = useSubmit<null, SavedAs>({
    record,
    checkMs: 2000,
    checks: [check],
    draft,
    send: (post, as) => {
      const status = as === 'audited' ? documentStatus.audited : documentStatus.undelivered;
      return postAs(
        post,
        as,
        { kept: '/inventory/inbound/purchase/save', audited: '/inventory/inbound/purchase/approve' },
        receiptBody(current(), { id: isNew ? null : id, status }, lists),
      );
    },
    on: {
      0: () => {
        refresh('入库单列表');
        refresh('采购入库单列表');
        // The order that these goods belong to stands in another state now.
        refresh('采购订单列表');
        openingFunds.forget();
      },
    },
    next: () => (isNew ? replaceRoute('采购入库单列表') : goBack()),
  });
  return {
    work,
    lists,
    record,
    saving,
    wrong,
  };
}
