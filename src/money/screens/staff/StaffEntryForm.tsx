import type { Ask } from '@/core/api';
import { mapChoices, optionsOf } from '@/core/choices';
import { FormPage, orSay, useFields, useLookups, useSubmit, useUnsavedForm } from '@/core/forms';
import { refresh } from '@/core/refresh';
import { CellField, Group, NoteField, PickerCell, Pointed, toast } from '@/core/ui';
import { MoneyField } from '@/documents';
import {
  entryTypes,
  newStaffEntry,
  staffEntryBody,
  staffEntryProblems,
  wages,
} from '../../rules/staff/staffFund';

const types = entryTypes.map(({ id, name }) => ({ value: id, label: name }));

const wanted = {
  staff: (ask: Ask) => ask('/common/company/worker/list', {}),
  accounts: (ask: Ask) => orSay(ask('/common/company/cash/account/list', {})),
};

/** Puts money on a fund account, or takes it off. */
export function StaffEntryForm({ workerId, onSaved }: { workerId: number; onSaved: () => void }) {
  const fields = useFields(newStaffEntry);
  const { values, change, field, problemOf } = fields;
  const { lists, refilling } = useLookups(wanted);
  const { submit, busy } = useSubmit({
    checks: [refilling(() => fields.point(staffEntryProblems(values)))],
    send: (post) => post('/company/worker/account/item/add', staffEntryBody(values, workerId, lists.staff)),
    on: {
      0: () => {
        onSaved();
        toast.success('新增成功！', 1000);
        refresh('员工资金账户');
      },
    },
  });
  useUnsavedForm(values !== newStaffEntry);
  const paysWages = values.type === wages;
  return (
    <FormPage button="保存" busy={busy} onPress={submit}>
      <Group divided>
        <Pointed problem={problemOf('type')}>
          <PickerCell
            required
            label="结算类型"
            options={types}
            value={types.find(({ value }) => value === values.type)?.value}
            onPick={(type) => change({ type })}
          />
        </Pointed>
        {paysWages && (
          <Pointed problem={problemOf('accountId')}>
            <PickerCell
              required
              label="付款账户"
              options={mapChoices(lists.accounts, ({ id, shortName }) => ({ value: id, label: shortName }))}
              value={values.accountId}
              onPick={(accountId) => change({ accountId })}
            />
          </Pointed>
        )}
        {paysWages && (
          <Pointed problem={problemOf('payerId')}>
            <PickerCell
              required
              label="付款人"
              options={optionsOf(lists.staff)}
              value={values.payerId}
              onPick={(payerId) => change({ payerId })}
            />
          </Pointed>
        )}
        {paysWages && (
          <CellField
            required
            label="收款账户"
            keyboard="code"
            placeholder="请输入"
            {...field('receiver', 'money')}
          />
        )}
        <MoneyField
          required
          label="结算金额"
          placeholder="请输入"
          value={values.money}
          error={problemOf('money')?.text}
          onChange={(money) => change({ money })}
        />
      </Group>
      <NoteField value={values.note} placeholder="备注信息..." onChange={(note) => change({ note })} />
    </FormPage>
  );
}
