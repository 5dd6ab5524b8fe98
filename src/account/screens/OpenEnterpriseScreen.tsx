/*
 * Sends a company's name, contact, business type and address to the service for the signed-in
 * user. The address and the type are kept apart from the text fields, and the three come together
 * only when the form is sent.
 */
import { useState } from 'react';
import { FormPage, useFields, useSubmit } from '@/core/forms';
import { replaceRoute, useShown } from '@/core/nav';
import { AddressRows, useAddress } from '@/core/pickers';
import { CellField, Group, PickerCell, toast } from '@/core/ui';
import { signInWithToken } from './signIn/signInWithToken';

const businessTypes = [
  { value: 1, label: '生产工厂' },
  { value: 2, label: '经销商' },
  { value: 3, label: '门店' },
  { value: 4, label: '物流' },
];

export default function OpenEnterpriseScreen() {
  const form = useFields({ name: '', contactor: '' });
  const [type, setType] = useState<number>();
  // The point is never sent, which is why the address rows below show no coordinates.
  const address = useAddress({ start: 'position', sent: { ids: 'number', point: 'never' } });
  const shown = useShown();
  // No field is checked here: the service decides what a company needs.
  const { submit, busy } = useSubmit({
    // The address comes last in the spread, so its keys would win over equal ones before it.
    send: (post) => post('/portal/user/regist/enterprise', { type, ...form.values, ...address.body() }),
    on: {
      // The reply may come after the user has moved on. The login route replaces this screen only
      // while it is still shown; otherwise the token sign-in runs without a route being replaced
      // here.
      0: () => {
        toast.success('修改成功');
        // Both fetch the login record again, now with the company.
        if (shown()) replaceRoute('登录');
        else void signInWithToken();
      },
    },
  });
  return (
    <FormPage button="完成" busy={busy} onPress={submit}>
      <Group>
        <CellField label="企业名称" placeholder="输入企业名称" {...form.field('name', 'contactor')} />
        <CellField label="联系人" placeholder="输入联系人" {...form.field('contactor')} />
        <PickerCell label="经营类型" options={businessTypes} value={type} onPick={setType} />
        <AddressRows address={address} coordinates={false} />
      </Group>
    </FormPage>
  );
}
