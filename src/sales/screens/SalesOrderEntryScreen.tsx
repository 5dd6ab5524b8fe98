import { useEffect } from 'react';
import { apiRequest } from '@/core/api';
import { xsStorageName } from '@/core/constants';
import { useSubmit } from '@/core/forms';
import { refresh, useLogin } from '@/core/login';
import { openRoute, replaceRoute, useRouteParams, useShown } from '@/core/nav';
import { toast } from '@/core/ui';
import {
  type CustomerRecord,
  NewOrderEntry,
  newOrderBody,
  type SaleWork,
  saleCompany,
  useNewOrder,
} from '@/documents';

/** From a store visit: the order is for the visited customer. */
function useVisitedCustomer(
  customerId: number | undefined,
  current: SaleWork['current'],
  take: (customer: CustomerRecord) => Promise<void>,
): void {
  useEffect(() => {
    if (!customerId) return;
    void apiRequest('/customer/detail', { customerId }).then(({ code, msg, item }) => {
      if (code !== 0) toast.fail(msg ?? '');
      // A draft continued in the meantime brought its own customer.
      else if (item && current().customerId === 0) void take(item);
    });
  }, [customerId, current, take]);
}

export default function SalesOrderEntryScreen() {
  const { goBack, ...opened } = useRouteParams<'新增销售单'>();
  const user = useLogin(({ login }) => login);
  const order = useNewOrder({ user, draftKey: xsStorageName, styleKey: 'xslxStorageName' });
  const { work, lookups, takeCustomer, draft } = order;
  useVisitedCustomer(opened.customerId, work.current, takeCustomer);
  const shown = useShown();

  const { submit, busy } = useSubmit({
    checks: [order.problem],
    draft,
    send: (post) => post('/app/sale/save', newOrderBody(work.current(), lookups.lists, saleCompany())),
    on: {
      0: () => {
        if (!goBack) refresh('销售订单记录');
        if (!shown()) return;
        if (goBack) openRoute(goBack, opened);
        else replaceRoute('销售订单记录');
      },
    },
  });
  return <NewOrderEntry order={order} maker={user.realname} exit="应用" busy={busy} onSave={submit} />;
}
