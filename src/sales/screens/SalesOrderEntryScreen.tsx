import { apiRequest } from '@/core/api';
import { xsStorageName } from '@/core/constants';
import { useSubmit } from '@/core/forms';
import { openRoute, replaceRoute, useRouteParams } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { removeStorage } from '@/core/storage';
import { NewOrderEntry, newOrderBody, saleCompany, useNewOrder, usePartnerAnswer } from '@/documents';

export default function SalesOrderEntryScreen() {
  const { goBack, ...opened } = useRouteParams<'新增销售单'>();
  const order = useNewOrder({ draftKey: xsStorageName, styleKey: 'xslxStorageName' });
  const { work, lookups, takeCustomer, draft } = order;
  // From a store visit: the order is for the visited customer, unless a continued draft brought its own.
  const { customerId = 0 } = opened;
  usePartnerAnswer(
    customerId,
    () => apiRequest('/customer/detail', { customerId }),
    (customer) => customer && work.current().customerId === 0 && takeCustomer(customer),
  );

  const { submit, busy } = useSubmit({
    checks: [order.problem],
    draft,
    send: (post) => post('/app/sale/save', newOrderBody(work.current(), lookups.lists, saleCompany())),
    on: {
      0: () => {
        // The list shows the new order, whatever was searched for before an earlier one was changed.
        removeStorage('xsdlb_searchStorage');
        if (!goBack) refresh('销售订单记录');
      },
    },
    next: () => (goBack ? openRoute(goBack, opened) : replaceRoute('销售订单记录')),
  });
  return <NewOrderEntry order={order} exit="应用" busy={busy} onSave={submit} />;
}
