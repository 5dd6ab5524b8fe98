/*
 * Shows one sent shipment in read-only cards: sender, receiver, freight and then its waybills. The
 * id comes from the route, the record is fetched with it, and `StoredRecord` draws the cards from
 * what was loaded.
 */
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { ImageThumbView } from '@/core/pickers';
import { FieldCard, Page } from '@/core/ui';
import { freightPayer, type Shipment } from '../../rules/shipment';

/**
 * Joins a name and a phone: 'Li' and '123' give 'Li(123)'. A missing part is left blank, so the
 * brackets stay even when both are missing.
 */
const reached = (name = '', phone = '') => `${name}(${phone})`;

/** What was sent, and with whom. */
export default function ShipmentDetailScreen() {
  // Without an id in the route, the request is made with 0.
  const { id = 0 } = useRouteParams<'我的发货详情'>();
  const record = useRecord(() => apiRequest('/send/goods/detail', id));
  return (
    <StoredRecord record={record}>
      {({ logisticsSaveVo, logisticsDetailSaveVoList: waybills = [] }) => {
        // A record without its logistics part still draws the cards, with their values blank.
        const shipment: Partial<Shipment> = logisticsSaveVo?.logistics ?? {};
        // A shipment without waybills gets one card with a title and no lines, so the section does
        // not vanish; otherwise there is a card for each waybill. Freight and payer share a line:
        // fees of 12 read '12￥' with the payer in brackets.
        return (
          <Page>
            <FieldCard
              title="发货人信息"
              lines={[
                [['发货人：', reached(shipment.consignor, shipment.consignorPhone)]],
                [['发货地址：', shipment.startAddr]],
              ]}
            />
            <FieldCard
              title="收货人信息"
              lines={[
                [['收货人：', reached(shipment.receiver, shipment.receivePhone)]],
                [['收货地址：', shipment.endAddr]],
              ]}
            />
            <FieldCard
              title="其他信息"
              lines={[[['运费：', `${shipment.fees ?? ''}￥(${freightPayer(shipment)})`]]]}
            />
            {waybills.length === 0 && <FieldCard title="物流单" lines={[]} />}
            {waybills.map(({ logisticsDetail = {}, logisticsCertificateFile }, index) => (
              <FieldCard
                key={index}
                title="物流单"
                lines={[
                  [['物流单号：', logisticsDetail.logisticsCode]],
                  [['物流公司：', logisticsDetail.logisticsCompany]],
                  [['联系人：', reached(logisticsDetail.contacor, logisticsDetail.phone)]],
                  [['物流单：', logisticsCertificateFile?.url ? '' : '无']],
                ]}
              >
                <ImageThumbView url={logisticsCertificateFile?.url} height={70} />
              </FieldCard>
            ))}
          </Page>
        );
      }}
    </StoredRecord>
  );
}
