import { apiRequest } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { refresh, useLogin } from '@/core/login';
import { openRoute, replaceRoute, useRouteParams, useShown } from '@/core/nav';
import { checkLines, type PickedList, SaleEntry, takeCustomer } from '@/documents';
import { customerHeld } from '../rules/customerHeld';
import { worthKeeping } from '../rules/entryDraft';
import { entryBody, entryLineChecks, entryProblem } from '../rules/entryOrder';
import { entrySettings } from './entrySettings';
import { saleCompany } from './saleCompany';
import { useNewOrder } from './useNewOrder';

const nothing = () => undefined;

export default function SalesOrderEntryScreen() {
  const { goBack, ...opened } = useRouteParams<'新增销售单'>();
  const maker = useLogin(({ login }) => login.realname);
  const { work, lookups, choose, forget } = useNewOrder(opened.customerId);
  const { document, current } = work;
  const { saleDepartment } = saleCompany();
  const shown = useShown();

  const { submit, busy } = useSubmit({
    checks: [lookups.refilling(() => entryProblem(current(), saleCompany()))],
    send: () => apiRequest('/app/sale/save', entryBody(current(), lookups, saleCompany())),
    on: {
      0: async () => {
        await forget();
        if (!goBack) refresh('销售订单记录');
        if (!shown()) return;
        if (goBack) openRoute(goBack, opened);
        else replaceRoute('销售订单记录');
      },
    },
  });

  const pickProblem = (list: PickedList) => {
    if (list === 'gifts' && document.sales.length === 0) return '没有销售商品不能添加赠品！';
    if (!document.customerId) return '请选择客户';
    return saleDepartment && !document.header.departId ? '请选择营销部门！' : undefined;
  };

  return (
    <SaleEntry
      work={work}
      lookups={lookups}
      settings={entrySettings}
      withDepartment={saleDepartment}
      maker={maker}
      save={{ title: '完成', busy, disabled: !worthKeeping(document), onPress: submit }}
      unsaved={() => !busy && worthKeeping(current())}
      onEdited={nothing}
      pickProblem={pickProblem}
      lineFails={(line) => checkLines([line], entryLineChecks, saleCompany()) !== undefined}
      customerProblem={() => customerHeld(document.sales)}
      onCustomer={(customer) => takeCustomer(work, customer)}
      onChoose={choose}
    />
  );
}
