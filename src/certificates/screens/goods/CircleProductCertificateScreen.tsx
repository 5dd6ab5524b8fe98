/*
 * Searches the goods of the marketplace and shows the latest external and batch report of each. A
 * press on a card opens the detail screen with the whole row as its parameters, while a press on
 * the manufacturer starts a request for his licences and hands its promise to useLicences.
 */
import { apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { RecordList } from '@/core/records';
import type { CircleGoods } from '../../rules/goodsReports';
import { FirstFiles } from '../FirstFiles';
import { GoodsCard } from './GoodsCard';
import { reportBehaviour } from './ProductCertificateScreen';
import { useLicences } from './useLicences';

/**
 * The manufacturer is found by his name together with the barcode and the supplier. The default
 * replaces only an undefined producer, so factoryName is then still sent as text.
 */
const licencesOf = ({ barcode, producer: factoryName = '', supplierOnlineId }: CircleGoods) =>
  apiRequest('/business/circle/supplier/producer/certificate/list', {
    barcode,
    factoryName,
    supplierOnlineId,
  });

/** Looks up the certificates of goods that are offered in the marketplace. */
export default function CircleProductCertificateScreen() {
  const showLicences = useLicences();
  return (
    <RecordList<CircleGoods>
      placeholder="品牌/品名/条码/生产厂家"
      behaviour={reportBehaviour}
      load={({ text, size }) =>
        apiRequest('/business/circle/supplier/cert/goods/list', { kw: text, currentPage: 1, pageSize: size })
      }
      keyOf={({ goodsId }) => String(goodsId)}
      card={({ row }) => (
        <GoodsCard
          name={row.name}
          lines={[
            [
              ['品牌：', row.brandName],
              ['条码：', row.barcode],
            ],
          ]}
          producer={row.producer}
          onPress={() => openRoute('商圈产品证件详情', row)}
          onProducer={() => showLicences(row.producer ?? '', licencesOf(row))}
        >
          <FirstFiles
            kinds={[
              { label: '最新外检报告：', files: row.lastInspectionReport?.fileList },
              { label: '最新批次报告：', files: row.lastBatchReport?.fileList },
            ]}
          />
        </GoodsCard>
      )}
      back={null}
    />
  );
}
