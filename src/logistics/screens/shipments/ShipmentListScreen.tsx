/*
 * Lists the shipments the company has sent, filtered as the user types. From a row the user can
 * add a waybill, see the details or delete the shipment; the footer starts a new one. Only
 * deleting is done here, the rest opens other screens.
 */
import { apiRequest } from '@/core/api';
import { byTens, quiet, whileTyping } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { RecordList, removeDocument } from '@/core/records';
import { BottomBar, Button } from '@/core/ui';
import type { Shipment } from '../../rules/shipment';
import { sentFacts } from './shipmentFacts';

/** What the company has sent. */
export default function ShipmentListScreen() {
  return (
    <RecordList<Shipment>
      placeholder="物流名称、物流单号"
      behaviour={{ ...byTens, ...whileTyping, ...quiet }}
      load={({ text, size }) =>
        apiRequest('/send/goods/list', { condition: text, currentPage: '1', pageSize: size })
      }
      facts={sentFacts}
      title={({ logisticsCode }) => logisticsCode}
      actions={({ id }, { reload }) => [
        { text: '新增物流', run: () => openRoute('新增物流单', { id }) },
        { text: '详情', run: () => openRoute('我的发货详情', { id }) },
        {
          text: '删除',
          danger: true,
          run: async () => {
            // The request takes a list of ids, so the single one is wrapped.
            const send = () => apiRequest('/send/goods/del', [id]);
            // The two callbacks do nothing, because the outcome is read from the awaited result:
            // the list is reloaded only if that is truthy.
            if (await removeDocument(send, { done: () => {}, refused: () => {} })) reload();
          },
        },
      ]}
      event="我的发货"
      back={null}
      footer={
        <BottomBar>
          <Button title="新增" onPress={() => openRoute('新增发货')} />
        </BottomBar>
      }
    />
  );
}
