/*
 * Adds one more waybill to a shipment that already exists. The stored shipment is loaded first and
 * shown for reference above a short form for carrier, waybill number and photo. Only the form's
 * values and the shipment's id go into the request; the stored data is just displayed. After a
 * successful save the user is taken to the list of sent goods.
 */
import { apiRequest } from '@/core/api';
import {
  FormPage,
  StoredRecord,
  useFields,
  useRecord,
  useSubmit,
  useToList,
  useUnsavedForm,
} from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { ImageThumbView, PhotoField, toFile } from '@/core/pickers';
import type { StoredFile } from '@/core/storedFile';
import { CellField, Facts, FieldCard, Group, Pointed } from '@/core/ui';
import {
  type Carrier,
  freightPayer,
  type Shipment,
  type ShipmentDetail,
  waybillBody,
  waybillProblems,
} from '../../rules/shipment';
import { CarrierRows } from './CarrierRows';

/** Gives a shipment one more carrier. */
export default function WaybillEntryScreen() {
  // The same id loads the shipment and later ties the new waybill to it. It falls back to 0 if the
  // route has none.
  const { id = 0 } = useRouteParams<'新增物流单'>();
  const record = useRecord(() => apiRequest('/send/goods/detail', id));
  // The form is drawn from inside `StoredRecord`, so it has the loaded shipment to show from its
  // first render.
  return <StoredRecord record={record}>{(stored) => <WaybillEntry id={id} stored={stored} />}</StoredRecord>;
}

/**
 * Has no carrier, so nothing is picked at the start. It sits outside the component because the
 * unsaved check needs one lasting object to compare with.
 */
const empty: { carrier?: Carrier; logisticsCode: string; photo: StoredFile[] } = {
  logisticsCode: '',
  photo: [],
};

function WaybillEntry({ id, stored }: { id: number; stored: ShipmentDetail }) {
  const fields = useFields(empty);
  const { values, change, field, problemOf } = fields;
  const toList = useToList('我的发货');
  // The problems found are pointed out at the fields before anything is sent; the carrier's
  // appears through `Pointed`, as it has no text field.
  const { submit, busy } = useSubmit({
    checks: [() => fields.point(waybillProblems(values))],
    // The id is passed separately, since the form's values say nothing about which shipment they
    // belong to.
    send: (post) => post('/send/goods/detail/save', waybillBody(values, id)),
    on: { 0: toList },
  });
  // An identity check: `values` is the `empty` object itself until something is changed.
  useUnsavedForm(values !== empty);
  return (
    <FormPage button="保存" busy={busy} onPress={submit}>
      <ShipmentSoFar {...stored} />
      <Group divided title="新增物流">
        <Pointed problem={problemOf('carrier')}>
          <CarrierRows carrier={values.carrier} onPick={(carrier) => change({ carrier })} />
        </Pointed>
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
          removable
          files={values.photo}
          toFile={toFile}
          onChange={(photo) => change({ photo })}
        />
      </Group>
    </FormPage>
  );
}

/**
 * Takes the loaded record spread into props. A shipment without a waybill list counts as having
 * none, and then only the facts are drawn.
 */
function ShipmentSoFar({ logisticsSaveVo, logisticsDetailSaveVoList: waybills = [] }: ShipmentDetail) {
  // Keeps the facts readable when the logistics part is missing: each value is then undefined.
  const shipment: Partial<Shipment> = logisticsSaveVo?.logistics ?? {};
  // The cards are numbered from 1 by their place in the list, so two stored waybills are titled
  // '物流单1' and '物流单2'. Each shows its certificate picture below the lines.
  return (
    <>
      <Group inset>
        <Facts
          lines={[
            [
              ['业务单号：', shipment.businessCode],
              ['收货人：', shipment.receiver],
            ],
            [
              ['电话：', shipment.receivePhone],
              ['收货地址：', shipment.endAddr],
            ],
            [
              ['发货人：', shipment.consignor],
              ['电话：', shipment.consignorPhone],
            ],
            [['发货地址：', shipment.startAddr]],
            [
              ['运费结算：', freightPayer(shipment)],
              ['总件数：', shipment.packNumber],
            ],
            [['运费：', shipment.fees]],
            [
              ['发货时间：', shipment.sendDate],
              ['预计到达时间：', shipment.estimateTime],
            ],
          ]}
        />
      </Group>
      {waybills.map(({ logisticsDetail = {}, logisticsCertificateFile }, index) => (
        <FieldCard
          key={index}
          title={`物流单${index + 1}`}
          lines={[
            [
              ['物流名称：', logisticsDetail.logisticsCompany],
              ['物流电话：', logisticsDetail.phone],
            ],
            [['联系人：', logisticsDetail.contacor]],
            [['物流单号：', logisticsDetail.logisticsCode]],
          ]}
        >
          <ImageThumbView url={logisticsCertificateFile?.url} height={70} />
        </FieldCard>
      ))}
    </>
  );
}
