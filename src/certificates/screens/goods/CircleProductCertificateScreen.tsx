import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { ImageThumbView } from '@/core/pickers';
import { RecordList } from '@/core/records';
import { space, Txt } from '@/core/ui';
import type { CircleGoods, FactoryCertificate } from '../../rules/goodsReports';
import { GoodsCard } from './GoodsCard';
import { reportBehaviour } from './ProductCertificateScreen';
import { showLicences } from './showLicences';

const licencesOf = ({ barcode, producer = '', supplierOnlineId }: CircleGoods) =>
  showLicences(
    producer,
    apiRequest('/business/circle/supplier/producer/certificate/list', {
      barcode,
      factoryName: producer,
      supplierOnlineId,
    }),
  );

function Latest({ label, report }: { label: string; report?: FactoryCertificate }) {
  const url = report?.fileList?.[0]?.url;
  return (
    <View style={styles.latest}>
      <Txt size={14} color="ink2">
        {label}
        {url ? null : <Txt size={14}>无</Txt>}
      </Txt>
      <ImageThumbView url={url} height={60} />
    </View>
  );
}

/** Looks up the certificates of goods that are offered in the marketplace. */
export default function CircleProductCertificateScreen() {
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
          onProducer={() => licencesOf(row)}
        >
          <View style={styles.reports}>
            <Latest label="最新外检报告：" report={row.lastInspectionReport} />
            <Latest label="最新批次报告：" report={row.lastBatchReport} />
          </View>
        </GoodsCard>
      )}
      back={null}
    />
  );
}

const styles = StyleSheet.create({
  reports: { flexDirection: 'row', paddingHorizontal: space.l },
  latest: { flex: 1, gap: space.xs },
});
