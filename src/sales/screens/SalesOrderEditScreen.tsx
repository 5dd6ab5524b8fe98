import { useRef } from 'react';
import { apiRequest } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { refresh } from '@/core/login';
import { goBack, useHeader, useRouteParams, useShown } from '@/core/nav';
import {
  checkLines,
  type HeaderChoice,
  type PickedList,
  SaleEntry,
  takeHeaderChoice,
  useSaleLookups,
} from '@/documents';
import { customerHeld } from '../rules/customerHeld';
import { editBody, editLineChecks, editProblem, isBooked } from '../rules/editOrder';
import { editSettings, editSettingsWithReturns } from './editSettings';
import { saleCompany } from './saleCompany';
import { useStoredOrder } from './useStoredOrder';

export default function SalesOrderEditScreen() {
  const { id = 0 } = useRouteParams<'修改销售订单'>();
  useHeader({ title: id > 0 ? '修改销售订单' : '新增销售订单' });
  const { work, record, loaded, keep, chooseCustomer, forget } = useStoredOrder(id);
  const { document, current } = work;
  const { saleDepartment, stockViewPrice } = saleCompany();
  const lookups = useSaleLookups(saleDepartment, {});
  const edited = useRef(false);
  const shown = useShown();

  const { submit, busy } = useSubmit({
    record,
    checks: [lookups.refilling(() => editProblem(current(), loaded, saleCompany(), lookups))],
    send: async () => {
      const result = await apiRequest('/business/sale/save', editBody(current(), lookups, saleCompany()));
      edited.current = false;
      return result;
    },
    on: {
      0: async () => {
        await forget();
        refresh('销售订单记录');
        refresh('销售单据历史记录');
        if (shown()) goBack();
      },
    },
  });

  const pickProblem = (list: PickedList) => {
    if (!document.customerId) return '请先添加客户！';
    if (list === 'gifts' && document.sales.length === 0) return '没有销售商品不能添加赠品！';
    return saleDepartment && !document.header.departId ? '请选择营销部门！' : undefined;
  };
  const customerProblem = () => {
    if (!stockViewPrice) return '出入库单据不能看价格，不能修改客户';
    return customerHeld(document.sales) ?? (isBooked(loaded) ? '单据已收帐，不能修改客户' : undefined);
  };
  const choose = (field: HeaderChoice, value: number) =>
    takeHeaderChoice(work, lookups, { withDepartment: saleDepartment, movesWarehouse: false }, field, value);

  return (
    <SaleEntry
      work={work}
      lookups={lookups}
      settings={document.returns.length > 0 ? editSettingsWithReturns : editSettings}
      withDepartment={saleDepartment}
      maker={document.header.createByName}
      loading={record.state === 'loading'}
      refused={record.state === 'refused' ? record : undefined}
      save={{ title: '保存', busy, onPress: submit }}
      unsaved={() => edited.current}
      onEdited={() => {
        edited.current = true;
        keep();
      }}
      pickProblem={pickProblem}
      lineFails={(line) => checkLines([line], editLineChecks, saleCompany()) !== undefined}
      customerProblem={customerProblem}
      onCustomer={chooseCustomer}
      onChoose={choose}
    />
  );
}
