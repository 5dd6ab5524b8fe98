import { useState } from 'react';
import { Image, Pressable, View } from 'react-native';
import { apiRequest, imageUrl } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { useRouteParams } from '@/core/nav';
import { ImageGalleryView } from '@/core/pickers';
import type { StoredFile } from '@/core/storedFile';
import {
  actionSheet,
  Facts,
  FieldCard,
  Group,
  openSheet,
  Page,
  PickerCell,
  Sheet,
  space,
  Txt,
  toast,
  touch,
} from '@/core/ui';
import { isPicture, linkText } from '../../rules/certificates';
import { circleKinds, type GoodsCertificate, producedOn } from '../../rules/goodsReports';
import { downloadFile } from '../downloadFile';

const kinds = [
  { value: circleKinds.external, label: '外检报告' },
  { value: circleKinds.ofBatch, label: '批次报告' },
];

async function offer(file: StoredFile, files: readonly StoredFile[]): Promise<void> {
  const chosen = await actionSheet({
    title: '操作',
    actions: [{ text: '查看' }, { text: '下载', danger: true }],
  });
  if (chosen === 1) await downloadFile(file.url);
  if (chosen !== 0) return;
  if (!isPicture(file)) toast.fail('暂不支持查看文件，请去pc端查看！', 1000);
  else
    openSheet((close) => (
      <Sheet visible height={1} onClose={close}>
        <ImageGalleryView imgList={files.filter(isPicture)} img={file} close={close} />
      </Sheet>
    ));
}

/** All reports of a goods in the marketplace, to look at or to keep. */
export default function CircleProductCertificateDetailScreen() {
  const { name, barcode } = useRouteParams<'商圈产品证件详情'>();
  const [kind, setKind] = useState<number>(circleKinds.ofBatch);
  const external = kind === circleKinds.external;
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
      banner={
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
          const files = (external ? row.externalReport : row.batchReport)?.certFiles ?? [];
          return (
            <View style={{ marginHorizontal: space.m }}>
              <FieldCard
                title=""
                lines={[
                  [
                    [external ? '有效期：' : '批次：', row.batch],
                    ['日期：', producedOn(row)],
                  ],
                  [[external ? '外检报告：' : '批次报告：', files.length === 0 ? '无' : '']],
                ]}
              >
                {files.map((file) => (
                  <Pressable
                    key={file.url}
                    role="button"
                    aria-label={linkText(file)}
                    onPress={() => offer(file, files)}
                    style={{ minHeight: touch, justifyContent: 'center' }}
                  >
                    {isPicture(file) ? (
                      <Image
                        source={{ uri: imageUrl(file.url) }}
                        resizeMethod="resize"
                        style={{ width: 60, height: 60 }}
                      />
                    ) : (
                      <Txt color="accent">{linkText(file)}</Txt>
                    )}
                  </Pressable>
                ))}
              </FieldCard>
            </View>
          );
        }}
      />
    </Page>
  );
}
