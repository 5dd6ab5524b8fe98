import { apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { Facts } from '@/core/ui';
import type { CertifiedGoods } from '../../rules/homeSearch';
import type { Wanted } from './HomeSearchScreen';
import { Link, ResultCard } from './ResultCard';

const orNone = (there: boolean, open: () => void) => (there ? <Link text="查看" onPress={open} /> : '无');

function Certificates({ goods }: { goods: CertifiedGoods }) {
  const { brandName, barcode, producer, producerId, producerCert, inspectionReport, batchReport } = goods;
  const showReports = (type: 1 | 2) => () => openRoute('产品报告', { items: goods, type });
  const hasCertificates = Boolean(producerId) && Number(producerCert) === 1;
  return (
    <Facts
      lines={[
        [['品牌：', brandName]],
        [['条码：', barcode]],
        [['生产厂家：', producer]],
        [['生产厂家证件：', orNone(hasCertificates, () => openRoute('生产厂家证件', { producerId }))]],
        [['外检报告：', orNone(Number(inspectionReport) === 1, showReports(1))]],
        [['批次报告：', orNone(Number(batchReport) === 1, showReports(2))]],
      ]}
    />
  );
}

/** Wherever the user stands. */
export function CertificateResults({ wanted: { kw } }: { wanted: Wanted }) {
  const list = useGrowingList<CertifiedGoods, string>({
    load: ({ size, filters }) =>
      apiRequest('/portal/index/search/cert/goods/list', { currentPage: 1, pageSize: size, kw: filters }),
    start: pageSizeNum,
    pull: 'restart',
    filters: kw,
    refused: { show: 'none' },
  });
  return (
    <GrowingListView
      list={list}
      keyOf={({ barcode, name }, index) => `${barcode} ${name} ${index}`}
      row={(goods) => (
        <ResultCard url={goods.imgUrl} name={goods.name}>
          <Certificates goods={goods} />
        </ResultCard>
      )}
    />
  );
}
