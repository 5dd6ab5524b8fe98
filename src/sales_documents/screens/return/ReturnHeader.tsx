import { useOnDevice } from '@/core/api';
import { optionsOf } from '@/core/choices';
import { returnStyleTP } from '@/core/dictionaries';
import { Cell, DateCell, PickerCell } from '@/core/ui';
import {
  CustomerBar,
  DepartmentRow,
  HandlerRow,
  isBooked,
  SalesmanRow,
  saleCompany,
  useWriter,
  WarehouseRow,
} from '@/documents';
import { returnReasons } from '../../rules/return/salesReturn';
import type { OpenedReturn } from './useSalesReturn';

const types = returnReasons.map((label) => ({ value: label as string, label }));

interface Props extends Pick<OpenedReturn, 'work' | 'lookups' | 'chooseCustomer'> {
  /** A stored return is changed: it has a maker of its own. */
  stored: boolean;
}

/** Whom the goods come back from, by whom, to where and why. */
export function ReturnHeader({ work, lookups, chooseCustomer, stored }: Props) {
  const { realname } = useWriter();
  const { document, note, noteHeader } = work;
  const { header, customerId, saleStyle } = document;
  // On the device, the department is that of the salesman.
  const saleDepartment = !useOnDevice() && saleCompany().saleDepartment;
  const row = { work, lookups: lookups.lists };
  return (
    <CustomerBar
      document={document}
      showBalance={false}
      caption="客户名称:"
      hint={customerId ? '查看客户' : '添加客户'}
      title="客户信息"
      label="选择客户："
      held={() => (isBooked(document) ? '单据已收帐，不能修改客户' : undefined)}
      onCustomer={chooseCustomer}
      leadsTo="header"
      always
    >
      <SalesmanRow {...row} label="业务员" required={saleDepartment} />
      {saleDepartment ? <DepartmentRow {...row} label="营销部门" required /> : null}
      <HandlerRow {...row} label="入库人" />
      <WarehouseRow {...row} label="入库仓库" />
      <DateCell
        label="退货时间"
        value={header.reservedStr6 || header.createdTime}
        onPick={(reservedStr6) => noteHeader({ reservedStr6 })}
      />
      <PickerCell
        label="退货方式"
        options={optionsOf(returnStyleTP)}
        value={saleStyle}
        onPick={(style) => note((old) => ({ ...old, saleStyle: style }))}
      />
      <PickerCell
        label="退货类型"
        options={types}
        value={header.reservedStr1 ?? undefined}
        onPick={(reservedStr1) => noteHeader({ reservedStr1 })}
      />
      <Cell label="制单人：" value={stored ? header.createByName : realname} />
    </CustomerBar>
  );
}
