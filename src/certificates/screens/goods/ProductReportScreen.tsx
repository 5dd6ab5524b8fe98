/*
 * Lists the reports of one goods, either the external or the batch ones depending on the route's
 * `type`. That choice is made once, in `external`, and settles the header, which report of a row
 * supplies the files, and whether they are filtered. When a search ends with nothing, a box says
 * so and its button leads back.
 */
import { useEffect } from 'react';
import { apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { goBack, useHeader, useRouteParams } from '@/core/nav';
import { FileStrip } from '@/core/pickers';
import { isPicture } from '@/core/storedFile';
import { alertBox, Page } from '@/core/ui';
import { circleKinds, type GoodsCertificate } from '../../rules/goodsReports';
import { CertificateCard } from '../CertificateCard';

/** The reports of one kind that a search has found for a goods. */
export default function ProductReportScreen() {
  const { items: { name = '', barcode, producerId } = {}, type } = useRouteParams<'产品报告'>();
  const external = type === circleKinds.external;
  useHeader({ title: `${name}${external ? '的外检报告' : '的批次报告'}` });
  const list = useGrowingList<GoodsCertificate>({
    load: ({ size }) =>
      apiRequest('/app/portal/index/search/goods/certificate/list', {
        barcode,
        certType: type,
        dateEnd: '',
        dateStart: '',
        currentPage: 1,
        pageSize: size,
        producerId,
      }),
    start: pageSizeNum,
    pull: 'restart',
    refused: { rows: 'clear' },
  });
  const { answered, loading, refusedText, rows } = list;
  // True only after an answered, finished and unrefused load without rows, so neither the first
  // load nor a refusal is taken for an empty result.
  const none = answered && !loading && !refusedText && rows.length === 0;
  // Depends on `none` alone: further renders with the same value don't open the box again.
  useEffect(() => {
    if (none)
      alertBox({
        title: '提示',
        text: '没有报告，无法查看！',
        buttons: [{ text: '确定', onPress: goBack }],
      });
  }, [none]);
  return (
    <Page scroll={false}>
      <GrowingListView
        list={list}
        row={({ batch, endDate, externalReport, batchReport }) => {
          // A row without a report of this kind gives an empty list. The external strip keeps
          // pictures only, while batch files pass unfiltered.
          const files = (external ? externalReport : batchReport)?.certFiles ?? [];
          return (
            <CertificateCard
              lines={[
                [
                  ['批次：', batch],
                  ['日期：', endDate],
                ],
              ]}
            >
              <FileStrip files={external ? files.filter(isPicture) : files} height={70} />
            </CertificateCard>
          );
        }}
      />
    </Page>
  );
}
