import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { FormPage, StoredRecord, useInputs, useRecord, useSubmit, useUnsavedForm } from '@/core/forms';
import { RegionPicker } from '@/core/pickers';
import { RecordCard, type RecordFacts, removeDocument, useRowActions } from '@/core/records';
import { useRefresh } from '@/core/refresh';
import {
  BottomBar,
  Button,
  Cell,
  CellField,
  confirm,
  Group,
  Page,
  Sheet,
  Switch,
  space,
  toast,
} from '@/core/ui';
import {
  type AddressForm,
  addressFormBody,
  fullAddress,
  type ReceivingAddress,
} from '../../rules/receivingAddress';

const facts = (address: ReceivingAddress): RecordFacts => ({
  name: { label: '收货人：', value: address.contact },
  lines: [
    [
      { label: '电话：', value: address.phone, as: 'word' },
      address.defaultAddr === 1 && { label: '', value: '默认', as: 'audit' },
    ],
    [{ label: '地址：', value: fullAddress(address), as: 'word' }],
  ],
});

/** Where the company wants its goods. */
export default function ReceivingAddressListScreen() {
  const record = useRecord(async () => {
    const { item = [], ...answer } = await apiRequest('/receive/address/list', {});
    return { ...answer, item };
  });
  useRefresh('没有答复的提交', record.retry);
  const [open, setOpen] = useState(false);
  // A new address stays as it was typed while the form is closed.
  const [form, setForm] = useState<AddressForm>({});
  const edit = (address: AddressForm) => {
    setForm(address);
    setOpen(true);
  };
  const remove = async ({ id }: ReceivingAddress) => {
    if (!(await confirm({ text: '确定要该删除收货地址吗？' }))) return;
    const send = () => apiRequest('/receive/address/del', [id]);
    if (await removeDocument(send, { done: () => toast.success('删除成功') })) record.retry();
  };
  const { selected, open: offer } = useRowActions<ReceivingAddress>(
    () => undefined,
    (address) => [
      { text: '修改', run: () => edit(address) },
      { text: '删除', danger: true, run: () => remove(address) },
    ],
  );
  return (
    <StoredRecord record={record}>
      {(addresses) => (
        <Page
          footer={
            <BottomBar>
              {/* An address that was only looked at must not be overwritten by a new one. */}
              <Button title="新增" onPress={() => edit(form.id ? {} : form)} />
            </BottomBar>
          }
        >
          <View style={styles.addresses}>
            {addresses.map((address) => (
              <RecordCard
                key={address.id}
                row={address}
                facts={facts}
                selected={address === selected}
                onPress={offer}
              />
            ))}
          </View>
          <Sheet visible={open} title="收货地址" height={1} onClose={() => setOpen(false)}>
            <AddressSheet
              form={form}
              onChange={(changes) => setForm((old) => ({ ...old, ...changes }))}
              onSaved={() => {
                setOpen(false);
                setForm({});
                record.retry();
              }}
            />
          </Sheet>
        </Page>
      )}
    </StoredRecord>
  );
}

interface Props {
  form: AddressForm;
  onChange: (changes: AddressForm) => void;
  onSaved: () => void;
}

function AddressSheet({ form, onChange, onSaved }: Props) {
  const [choosing, setChoosing] = useState(false);
  const inputOf = useInputs();
  const { submit, busy } = useSubmit({
    send: (post) => post('/receive/address/save', addressFormBody(form)),
    on: { 0: onSaved },
  });
  const [opened] = useState(form);
  useUnsavedForm(form.id !== undefined && form !== opened);
  const { province, provinceId, city, cityId, county, countyId } = form;
  return (
    <FormPage button="保存" busy={busy} onPress={submit} inSheet>
      <Group divided>
        <CellField
          label="收货人："
          placeholder="请输入收货人"
          next={inputOf('phone')}
          value={form.contact}
          onChangeText={(contact) => onChange({ contact })}
        />
        <CellField
          label="电话："
          placeholder="请输入电话"
          keyboard="phone"
          next={inputOf('address')}
          inputRef={inputOf('phone')}
          value={form.phone}
          onChangeText={(phone) => onChange({ phone })}
        />
        <Cell
          label="省市区"
          value={fullAddress({ province, city, county })}
          placeholder="请选择"
          onPress={() => setChoosing(true)}
        />
        <CellField
          label="详细地址："
          placeholder="请输入详细地址"
          inputRef={inputOf('address')}
          value={form.address}
          onChangeText={(address) => onChange({ address })}
        />
        <Switch
          row
          label="默认收货地址:"
          value={form.defaultAddr === 1}
          onChange={(isDefault) => onChange({ defaultAddr: Number(isDefault) })}
        />
      </Group>
      <RegionPicker
        visible={choosing}
        chooseData={[{ value: provinceId }, { value: cityId }, { value: countyId }]}
        close={(region) => {
          const [top, middle, last] = region ?? [];
          if (top)
            onChange({
              province: top.label,
              provinceId: top.value,
              city: middle?.label ?? '',
              cityId: middle?.value ?? '',
              county: last?.label ?? '',
              countyId: last?.value ?? '',
            });
          setChoosing(false);
        }}
      />
    </FormPage>
  );
}

// The cards bring the page's edge with them.
const styles = StyleSheet.create({ addresses: { gap: space.m, marginHorizontal: -space.m } });
