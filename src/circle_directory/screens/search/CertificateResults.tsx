/*
 * Shows the goods found by a certificate search as cards, each with links to the producer's
 * certificates and to two kinds of reports. The search itself runs in `useResults`, which supplies
 * page, size and keyword; no location is sent.
 */
import { apiRequest } from '@/core/api';
import { GrowingListView } from '@/core/lists';
import { openRoute } from '@/core/nav';
import type { SearchCertificateRow } from '../../rules/homeSearch';
import { CardLink, ResultCard } from './ResultCard';
import { type ResultsProps, useResults } from './useResults';

function Certificates({ goods }: { goods: SearchCertificateRow }) {
  const { producerId, producerCert, inspectionReport, batchReport } = goods;
  // Without a certificate the caption stays, with 无 and nothing to press.
  const link = (caption: string, there: boolean, onPress: () => void) =>
    there ? (
      <CardLink caption={caption} text="查看" onPress={onPress} />
    ) : (
      <CardLink caption={caption} text="无" />
    );
  // Returns the handler instead of opening at once, so `showReports(1)` can be passed while
  // rendering. The page gets the whole row.
  const showReports = (type: 1 | 2) => () => openRoute('产品报告', { items: goods, type });
  // The flag alone isn't enough, as the page is opened by the producer's id. `Number` accepts 1
  // and "1" alike; a missing flag gives NaN and counts as no.
  const hasCertificates = Boolean(producerId) && Number(producerCert) === 1;
  return (
    <>
      {link('生产厂家证件：', hasCertificates, () => openRoute('生产厂家证件', { producerId }))}
      {link('外检报告：', Number(inspectionReport) === 1, showReports(1))}
      {link('批次报告：', Number(batchReport) === 1, showReports(2))}
    </>
  );
}

export function CertificateResults(props: ResultsProps) {
  const list = useResults<SearchCertificateRow>(props, ({ currentPage, pageSize, kw }) =>
    apiRequest('/portal/index/search/cert/goods/list', { currentPage, pageSize, kw }),
  );
  return (
    <GrowingListView
      list={list}
      row={(goods) => (
        <ResultCard
          url={goods.imgUrl}
          name={goods.name}
          links={<Certificates goods={goods} />}
          lines={[
            [['品牌：', goods.brandName]],
            [['条码：', goods.barcode]],
            [['生产厂家：', goods.producer]],
          ]}
        />
      )}
    />
  );
}
