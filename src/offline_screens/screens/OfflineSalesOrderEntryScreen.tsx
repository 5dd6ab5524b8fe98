import { AnsweredBy } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { refresh, useLogin } from '@/core/login';
import { replaceRoute, useHeader } from '@/core/nav';
import { toast } from '@/core/ui';
import { NewOrderEntry, newOrderBody, saleCompany, useNewOrder } from '@/documents';
import { offlineAnswers, saveXsd } from '@/offline_store';

function OfflineSalesOrder() {
  const user = useLogin(({ offlineLogin }) => offlineLogin) ?? {};
  const order = useNewOrder({
    user,
    draftKey: 'lxkdxsdSaveStorageName',
    styleKey: 'lxkdxsdStyleStorageName',
  });
  const { work, lookups, draft } = order;
  useHeader({ title: '新增销售开单(离线)' });

  const { submit, busy } = useSubmit({
    checks: [order.problem],
    draft,
    send: () => saveXsd(newOrderBody(work.current(), lookups.lists, saleCompany())),
    on: {
      0: () => {
        toast.success('开单成功！', 2000);
        refresh('离线销售单据');
        replaceRoute('离线销售单据');
      },
    },
  });
  return (
    <NewOrderEntry
      order={order}
      maker={user.realname}
      exit="离线应用"
      scans={false}
      busy={busy}
      onSave={submit}
    />
  );
}

export default function OfflineSalesOrderEntryScreen() {
  return (
    <AnsweredBy answers={offlineAnswers}>
      <OfflineSalesOrder />
    </AnsweredBy>
  );
}
