import { apiRequest } from '@/core/api';
import { RecordList } from '@/core/records';
import { toast } from '@/core/ui';
import { type Shipment, shipmentStatus } from '../../rules/shipment';
import { openReceiveSheet } from './ReceiveSheet';
import { shipmentGrowth } from './ShipmentListScreen';
import { incomingFacts } from './shipmentFacts';

/** What is on its way to the company: signed for, then inspected. */
export default function IncomingShipmentListScreen() {
  return (
    <RecordList<Shipment>
      placeholder="物流名称、物流单号"
      growth={shipmentGrowth}
      load={({ text, size }) =>
        apiRequest('/receive/goods/list', { condition: text, currentPage: '1', pageSize: size })
      }
      facts={(shipment) => incomingFacts(shipment)}
      title={({ logisticsCode }) => logisticsCode}
      actions={(shipment) => [
        {
          text: '收货',
          run: () =>
            shipment.status === shipmentStatus.signed
              ? toast.success('此订单已签收')
              : openReceiveSheet({ shipment, circle: false }),
        },
      ]}
      event="我的收货"
      back={null}
    />
  );
}
