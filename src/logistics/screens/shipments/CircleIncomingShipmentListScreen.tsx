/*
 * Lists incoming shipments, narrowed by the typed text and the chosen state tab, and offers two
 * actions on each. The detail action asks the server for the full record and shows it in a sheet;
 * the receive action opens the receipt form, unless the shipment has already been answered. That
 * form gets the list's `reload`, so the list is read anew after either answer.
 */
import { apiRequest } from '@/core/api';
import { useWhileShown } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { ImageThumbView, stateTab } from '@/core/pickers';
import { RecordList } from '@/core/records';
import { FieldCard, openSheet, Page, Sheet, toast } from '@/core/ui';
import {
  freightPayer,
  type Shipment,
  type ShipmentDetail,
  shipmentStates,
  shipmentStatus,
} from '../../rules/shipment';
import { openCircleReceiveSheet } from './CircleReceiveSheet';
import { incomingFacts } from './shipmentFacts';

/**
 * A name's position in `shipmentStates` becomes its tab id, as a string, and the list request
 * sends that id as `status`. The third name is sent as '2', so the order of the names has to match
 * the status numbers.
 */
const tabs = [
  stateTab(
    '物流状态',
    shipmentStates.map((name, id) => ({ id: String(id), name })),
  ),
];

/**
 * Spreading an undefined shipment gives no props at all, so an answer without an item still opens
 * the sheet, with blank facts and no waybill cards.
 */
const showDetail = (shipment?: ShipmentDetail) =>
  openSheet((close) => (
    <Sheet visible title="物流详情" height={1} closeWith="返回" onClose={close}>
      <ShipmentCards {...shipment} />
    </Sheet>
  ));

function ShipmentCards({ logisticsSaveVo, logisticsDetailSaveVoList: waybills = [] }: ShipmentDetail) {
  // The empty object stands in for a missing record, so that each field below reads as undefined
  // instead of throwing.
  const shipment: Partial<Shipment> = logisticsSaveVo?.logistics ?? {};
  // Waybills are numbered by their place in the list: the first one with code A7 reads '1.A7', and
  // without a code just '1.'. The word for "none" appears where a certificate has no picture.
  return (
    <Page>
      <FieldCard
        title="发货人信息"
        lines={[
          [
            ['发货人：', shipment.consignor],
            ['联系电话：', shipment.consignorPhone],
          ],
          [['发货地址：', shipment.startAddr]],
        ]}
      />
      <FieldCard
        title="收货人信息"
        lines={[
          [
            ['收货人：', shipment.receiver],
            ['联系电话：', shipment.receivePhone],
          ],
          [['收货地址：', shipment.endAddr]],
          [
            ['运费：', toFixed(shipment.fees)],
            ['运费结算方式：', freightPayer(shipment)],
          ],
        ]}
      />
      {waybills.map(({ logisticsDetail = {}, logisticsCertificateFile }, index) => (
        <FieldCard
          key={index}
          title="物流单"
          lines={[
            [['单号：', `${index + 1}.${logisticsDetail.logisticsCode ?? ''}`]],
            [['物流公司：', logisticsDetail.logisticsCompany]],
            [
              ['联系人：', logisticsDetail.contacor],
              ['联系电话：', logisticsDetail.phone],
            ],
            [['物流单', logisticsCertificateFile?.url ? '' : '\u2002无']],
          ]}
        >
          <ImageThumbView url={logisticsCertificateFile?.url} height={70} />
        </FieldCard>
      ))}
    </Page>
  );
}

/**
 * Signed and refused are final here and get only a toast. Every other status, a missing one
 * included, opens the sheet, and `reload` waits until the user has answered in it.
 */
function receive(shipment: Shipment, reload: () => void): void {
  if (shipment.status === shipmentStatus.signed) toast.success('此订单已签收', 1000);
  else if (shipment.status === shipmentStatus.refused) toast.success('此订单已拒签', 1000);
  else openCircleReceiveSheet({ shipment, onAnswered: reload });
}

/** What other companies of the circle have sent here: signed for or refused. */
export default function CircleIncomingShipmentListScreen() {
  const whileShown = useWhileShown();
  const open = async ({ id }: Shipment) => {
    // The answer can come back empty, and then nothing is shown, neither the sheet nor an error.
    // Code 0 opens the detail; any other code shows the server's message, or a blank one if it
    // sent none.
    const answer = await whileShown(apiRequest('/receive/goods/detail', id));
    if (answer?.code === 0) showDetail(answer.item);
    else if (answer) toast.fail(answer.msg ?? '', 2000);
  };
  return (
    <RecordList
      placeholder="物流名称、物流单号"
      tabs={tabs}
      load={({ text, size, filters }) =>
        apiRequest('/receive/goods/list', {
          condition: text,
          currentPage: 1,
          pageSize: size,
          status: filters.物流状态?.[0],
        })
      }
      facts={(shipment) => incomingFacts(shipment, toFixed(shipment.fees))}
      title={({ logisticsCode }) => logisticsCode}
      actions={(shipment, { reload }) => [
        { text: '详情', run: () => open(shipment) },
        { text: '收货', run: () => receive(shipment, reload) },
      ]}
      event="商圈我的收货"
      back={null}
    />
  );
}
