/*
 * Takes the data of a new shipment, checks it and saves it, then goes to the list of sent goods.
 * One `useFields` record holds the whole form, and `useContacts` works on that same record, so
 * both write to the same fields. The business code is tied to it: the search icon and the
 * keyboard's submit key run the same `find`, and typing goes through `changeCode`.
 */
import Search from 'lucide-react-native/icons/search';
import { FormPage, useFields, useSubmit, useToList, useUnsavedForm } from '@/core/forms';
import { PhotoField, toFile } from '@/core/pickers';
import { CellField, DateCell, Group, Pointed, RadioRow } from '@/core/ui';
import { yesNo } from '@/core/yesNo';
import { newShipment, shipmentBody, shipmentProblems } from '../../rules/shipment';
import { CarrierRows } from './CarrierRows';
import { useContacts } from './useContacts';

/**
 * The number is what `feeStyle` holds; the label is only shown.
 */
const freightPayers = [
  { value: 1, label: '到付' },
  { value: 0, label: '发付' },
];

/** Sends the goods of a business document with a carrier. */
export default function ShipmentEntryScreen() {
  // `newShipment` is both the starting content and the mark of an untouched form, so it must not
  // be altered in place.
  const fields = useFields(newShipment);
  const { values, change, field, problemOf } = fields;
  const toList = useToList('我的发货');
  // Gets the whole `fields` object, not just the values, and has to be set up before `useSubmit`,
  // which takes its `check`.
  const contacts = useContacts(fields);
  // Two checks guard the request: the form's own rules, whose problems are pointed out at the
  // fields, and the one that `useContacts` brings. Only code 0 leads to the list.
  const { submit, busy } = useSubmit({
    checks: [() => fields.point(shipmentProblems(values)), contacts.check],
    send: (post) => post('/send/goods/save', shipmentBody(values)),
    on: { 0: toList },
  });
  // Compares identity, not content: the form counts as untouched only while `values` is the very
  // object it started from.
  useUnsavedForm(values !== newShipment);
  // In the business code field `onChangeText` comes after the spread, so that it wins over a
  // handler from `field`; in the other order typing could bypass `changeCode`. The second name
  // given to `field` is the one to move on to, which chains the receiver's fields to the sender's.
  // Carrier and arrival date are not text fields, so `Pointed` carries their problems.
  return (
    <FormPage button="保存" busy={busy} onPress={submit}>
      <Group divided>
        <CellField
          required
          label="业务单号："
          placeholder="业务单号"
          keyboard="reference"
          right={{ icon: Search, label: '查找收发货人', onPress: contacts.find }}
          onSubmit={contacts.find}
          {...field('businessCode')}
          onChangeText={contacts.changeCode}
        />
        <CellField label="收货人：" placeholder="收货人" {...field('receiver', 'receivePhone')} />
        <CellField
          label="电话："
          placeholder="收货人电话"
          keyboard="phone"
          {...field('receivePhone', 'endAddr')}
        />
        <CellField label="收货地址：" placeholder="收货地址" {...field('endAddr', 'consignor')} />
        <CellField label="发货人：" placeholder="发货人" {...field('consignor', 'consignorPhone')} />
        <CellField
          label="电话："
          placeholder="发货人电话"
          keyboard="phone"
          {...field('consignorPhone', 'startAddr')}
        />
        <CellField label="发货地址：" placeholder="发货地址" {...field('startAddr')} />
      </Group>
      <Group divided>
        <Pointed problem={problemOf('carrier')}>
          <CarrierRows carrier={values.carrier} onPick={(carrier) => change({ carrier })} />
        </Pointed>
        <RadioRow
          label="是否代收:"
          options={yesNo}
          value={values.collect}
          onChange={(collect) => change({ collect })}
        />
        <RadioRow
          label="运费结算:"
          options={freightPayers}
          value={values.feeStyle}
          onChange={(feeStyle) => change({ feeStyle })}
        />
        <CellField label="总件数：" placeholder="总件数" keyboard="number" {...field('packNumber')} />
        <DateCell label="发货时间" value={values.sendDate} onPick={(sendDate) => change({ sendDate })} />
        <Pointed problem={problemOf('estimateTime')}>
          <DateCell
            label="预计到达时间"
            value={values.estimateTime}
            onPick={(estimateTime) => change({ estimateTime })}
          />
        </Pointed>
        <CellField label="运费：" placeholder="运费" keyboard="decimal" {...field('fees', 'logisticsCode')} />
        <CellField
          required
          label="物流单号："
          placeholder="物流单号"
          keyboard="reference"
          {...field('logisticsCode')}
        />
        <PhotoField
          label="物流单："
          type={2}
          files={values.photo}
          toFile={toFile}
          onChange={(photo) => change({ photo })}
        />
      </Group>
    </FormPage>
  );
}
