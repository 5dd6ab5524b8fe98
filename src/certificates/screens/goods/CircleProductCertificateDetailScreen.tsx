/*
 * Lists the reports of one goods, found by its barcode, and shows either external or batch
 * reports. The picker in the head sets the kind, which goes into the filters of the growing list
 * and also decides which report of a row is drawn. Pressing a file leads to offer, which shows or
 * downloads it.
 */
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { useRouteParams } from '@/core/nav';
import { FileStrip, showPictures } from '@/core/pickers';
import { isPicture, type StoredFile } from '@/core/storedFile';
import { actionSheet, Facts, Group, Page, PickerCell, toast } from '@/core/ui';
import { circleKinds, type GoodsCertificate, producedOn } from '../../rules/goodsReports';
import { CertificateCard } from '../CertificateCard';
import { downloadFile } from '../downloadFile';

const kinds = [
  { value: circleKinds.external, label: '外检报告' },
  { value: circleKinds.ofBatch, label: '批次报告' },
];

/**
 * The answer of the action sheet is the place of the action: 0 looks at the file, 1 downloads it.
 * Any other answer, as when nothing is chosen, ends here without effect.
 */
async function offer(file: StoredFile, files: readonly StoredFile[]): Promise<void> {
  const chosen = await actionSheet({
    title: '操作',
    actions: [{ text: '查看' }, { text: '下载' }],
  });
  if (chosen === 1) await downloadFile(file.url);
  if (chosen !== 0) return;
  // The viewer gets only the pictures among the files, so with two pictures and one pdf it
  // receives two.
  if (!isPicture(file)) toast.fail('暂不支持查看文件，请去pc端查看！', 1000);
  else showPictures(file, files.filter(isPicture));
}

/** All reports of a goods in the marketplace, to look at or to keep. */
export default function CircleProductCertificateDetailScreen() {
  const { name, barcode } = useRouteParams<'商圈产品证件详情'>();
  const [kind, setKind] = useState<number>(circleKinds.ofBatch);
  // The rows read this from outside their own data, which is why the list also gets the kind as
  // extraData: otherwise rows could keep the old captions.
  const external = kind === circleKinds.external;
  // The page stays 1 and the size grows, so a longer list is one longer page.
  const list = useGrowingList<GoodsCertificate, { kind: number }>({
    load: ({ size, filters }) =>
      apiRequest('/business/circle/supplier/goods/certificate/list', {
        barcode,
        certType: filters.kind,
        currentPage: 1,
        pageSize: size,
      }),
    filters: { kind },
    start: pageSizeNum,
    pull: 'restart',
    refused: { rows: 'clear', show: 'none' },
  });
  return (
    <Page
      scroll={false}
      head={
        <Group divided>
          <Group inset>
            <Facts size={15} lines={[[['', `${name ?? ''}  ${barcode ?? ''}`]]]} />
          </Group>
          <PickerCell label="报告类型" options={kinds} value={kind} onPick={setKind} />
        </Group>
      }
    >
      <GrowingListView
        list={list}
        extraData={kind}
        row={(row) => {
          // A row without a report of the chosen kind counts as having no files and shows 无.
          const files = (external ? row.externalReport : row.batchReport)?.certFiles ?? [];
          return (
            <CertificateCard
              lines={[
                [
                  [external ? '有效期：' : '批次：', row.batch],
                  ['日期：', producedOn(row)],
                ],
                [[external ? '外检报告：' : '批次报告：', files.length === 0 ? '无' : '']],
              ]}
            >
              <FileStrip files={files} height={60} numbered onPress={(file) => offer(file, files)} />
            </CertificateCard>
          );
        }}
      />
    </Page>
  );
}
