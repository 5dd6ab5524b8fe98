/*
 * Lists what is coming in to the company and leads each shipment through two steps: signing in a
 * sheet, then inspecting on a screen of its own. The status of the row decides which actions it
 * gets. Signing sets that status through `change`, without asking for a reload.
 */
import { apiRequest } from '@/core/api';
import { byTens, quiet, whileTyping } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { RecordList } from '@/core/records';
import { toast } from '@/core/ui';
import { type Shipment, shipmentStatus } from '../../rules/shipment';
import { openReceiveSheet } from './ReceiveSheet';
import { incomingFacts } from './shipmentFacts';

/** What is on its way to the company: signed for, then inspected. */
export default function IncomingShipmentListScreen() {
  return (
    <RecordList<Shipment>
      placeholder="物流名称、物流单号"
      behaviour={{ ...byTens, ...whileTyping, ...quiet }}
      load={({ text, size }) =>
        apiRequest('/receive/goods/list', { condition: text, currentPage: '1', pageSize: size })
      }
      facts={(shipment) => incomingFacts(shipment)}
      title={({ logisticsCode }) => logisticsCode}
      actions={(shipment, { change }) => {
        const signed = shipment.status === shipmentStatus.signed;
        // The status is set only when the sheet reports a signature, so closing it early leaves
        // the row unsigned.
        const sign = () =>
          openReceiveSheet({ shipment, onSigned: () => change({ status: shipmentStatus.signed }) });
        // An unsigned row has the receive action alone. Once signed, it gains the inspection, and
        // receiving again only shows a toast.
        return [
          // Also for those who left the sheet before they had counted the goods.
          ...(signed ? [{ text: '验货', run: () => openRoute('验货', { id: shipment.id }) }] : []),
          { text: '收货', run: signed ? () => toast.success('此订单已签收') : sign },
        ];
      }}
      event="我的收货"
      back={null}
    />
  );
}
