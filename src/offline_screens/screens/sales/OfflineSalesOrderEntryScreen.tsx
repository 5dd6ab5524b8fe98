import { AnsweredBy } from '@/core/api';
import { lxkd_xsdSearchStorageName, lxkd_xsdStorageName } from '@/core/constants';
import { storeHere, useSubmit, useToList } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { removeStorage } from '@/core/storage';
import { toast } from '@/core/ui';
import { NewOrderEntry, newOrderBody, saleCompany, useNewOrder } from '@/documents';
import { changesOf, offlineAnswers, saveXsd } from '@/offline_store';
import { loadSalesOrder } from '../loadOrder';

function OfflineSalesOrder({ id }: { id?: number }) {
  const order = useNewOrder({
    draftKey: id ? changesOf.sale(id) : lxkd_xsdStorageName,
    styleKey: 'lxkdxsdStyleStorageName',
    waiting: id ? { id, load: () => loadSalesOrder(id) } : undefined,
  });
  const { work, lookups, draft, record } = order;
  useHeader({ title: id ? '编辑销售开单(离线)' : '新增销售开单(离线)' });
  const toList = useToList('离线销售单据');

  const { submit, busy } = useSubmit({
    record,
    checks: [order.problem],
    draft,
    send: () =>
      storeHere(draft.submission.current, () =>
        saveXsd({ ...newOrderBody(work.current(), lookups.lists, saleCompany()), id }),
      ),
    on: {
      0: () => {
        toast.success('开单成功！', 2000);
        // The list shows a new order, whatever was searched for before an earlier one was changed.
        if (!id) removeStorage(lxkd_xsdSearchStorageName);
        toList();
      },
    },
  });
  return <NewOrderEntry order={order} exit="离线应用" busy={busy} onSave={submit} />;
}

/** A sales order that is written, or changed, without a network. */
export default function OfflineSalesOrderEntryScreen() {
  const { id } = useRouteParams<'离线新增销售单'>();
  return (
    <AnsweredBy answers={offlineAnswers}>
      <OfflineSalesOrder id={id} />
    </AnsweredBy>
  );
}
