import { useState } from 'react';
import { optionsOf } from '@/core/choices';
import { busiConfigs } from '@/core/company';
import { formatNow } from '@/core/dates';
import { FormPage, StoredOrNew, useFields, useSubmit, useToList, useUnsavedForm } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { PhotoField, toFile } from '@/core/pickers';
import { Cell, DateCell, Group, NoteField, PickerCell, Pointed, Sheet } from '@/core/ui';
import { DisplayStorePicker } from '@/display';
import { CustomerPicker } from '@/documents';
import { expenseType, expenseTypes } from '../../rules/expense/customerExpense';
import {
  applicationBody,
  applicationProblems,
  type ExpenseApplication,
  hasGoods,
  newApplication,
} from '../../rules/expense/expenseApplication';
import { loadCustomer } from '../loadCustomer';
import { ActivityRows } from './ActivityRows';
import { ExpenseGoods } from './ExpenseGoods';

/** Money for displays is applied for elsewhere. */
const offered = optionsOf(expenseTypes.filter(({ id }) => id !== expenseType.display));

/** A salesman applies for money to be spent on a customer. */
export default function CustomerExpenseApplicationScreen() {
  const { customerId = 0, goBack } = useRouteParams<'客户费用申请'>();
  return (
    <StoredOrNew id={customerId} load={loadCustomer}>
      {(customer) => (
        <Application customer={customer && { customerId, customerName: customer.name }} returns={goBack} />
      )}
    </StoredOrNew>
  );
}

interface Props {
  customer?: Pick<ExpenseApplication, 'customerId' | 'customerName'>;
  /** Leads back to the screen that opened this one, not to the list. */
  returns?: boolean;
}

function Application({ customer, returns }: Props) {
  const [start] = useState(() => newApplication(formatNow('yyyy-MM-dd'), customer));
  const fields = useFields(start);
  const { values, change, problemOf } = fields;
  const { type, shopName, entryDate, receipt, voucher } = values;
  const [open, setOpen] = useState<'customer' | 'store'>();
  const close = () => setOpen(undefined);
  const toList = useToList('费用管理', { returns });
  const { submit, busy } = useSubmit({
    checks: [() => fields.point(applicationProblems(values))],
    send: (post) => post('/customer/cost/save', applicationBody(values)),
    on: { 0: toList },
  });
  useUnsavedForm(values !== start);
  const storeEntry = type === expenseType.storeEntry;
  return (
    <FormPage button="完成" busy={busy} onPress={submit}>
      <Group divided>
        <PickerCell
          required
          label="费用类型"
          options={offered}
          value={type}
          onPick={(chosen) => change({ type: chosen })}
        />
        <Pointed problem={problemOf('customerId')}>
          <Cell
            required
            label="客户名称"
            value={values.customerName}
            placeholder="请选择"
            onPress={() => setOpen('customer')}
          />
        </Pointed>
        {storeEntry && (
          <Cell label="门店名称" value={shopName} placeholder="请选择" onPress={() => setOpen('store')} />
        )}
        {storeEntry && (
          <DateCell
            required
            label="进场时间"
            value={entryDate}
            onPick={(day) => change({ entryDate: day })}
          />
        )}
        <Cell label="当前费销比" value={`0.5% / ${busiConfigs()?.customerCostRatio ?? ''}%`} />
      </Group>
      <ActivityRows fields={fields} />
      {storeEntry && (
        <Group divided>
          <Pointed problem={problemOf('receipt')}>
            <PhotoField
              required
              removable
              label="收货单："
              files={receipt}
              toFile={toFile}
              onChange={(files) => change({ receipt: files })}
            />
          </Pointed>
          <Pointed problem={problemOf('voucher')}>
            <PhotoField
              required
              removable
              label="扣款凭证："
              files={voucher}
              toFile={toFile}
              onChange={(files) => change({ voucher: files })}
            />
          </Pointed>
        </Group>
      )}
      {hasGoods(values) && <ExpenseGoods fields={fields} />}
      <NoteField value={values.note} placeholder="输入备注" onChange={(note) => change({ note })} />
      <Sheet visible={open === 'customer'} height={1} onClose={close}>
        <CustomerPicker
          close={(chosen) => {
            close();
            if (chosen?.[0]) change({ customerId: chosen[0].id, customerName: chosen[0].name });
          }}
        />
      </Sheet>
      <Sheet visible={open === 'store'} height={1} onClose={close}>
        <DisplayStorePicker
          close={(chosen) => {
            close();
            if (chosen?.[0]) change({ shopId: chosen[0].id, shopName: chosen[0].name });
          }}
        />
      </Sheet>
    </FormPage>
  );
}
