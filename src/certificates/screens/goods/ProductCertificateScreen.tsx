/*
 * Searches the company's goods and lists them as cards, from which one goes to the report details,
 * asks for reports or looks at the producer's licences. The typed text and the wanted length go to
 * `load`, which asks for the first page at that size. Pressing the producer starts the licence
 * request at once and hands the running promise to `showLicences`, which waits for it and shows
 * the outcome. The footer opens the form for a new report.
 */
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { whileTyping } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { RecordList } from '@/core/records';
import { BottomBar, Button } from '@/core/ui';
import { type CertifiedGoods, ofBatch, type ReportKind } from '../../rules/goodsReports';
import { askForReports } from './GoodsAskSheet';
import { GoodsCard } from './GoodsCard';
import { openReportForm } from './GoodsReportForm';
import { useLicences } from './useLicences';

/** Typing keeps the length of the list, 搜索 and a pull go back to the first rows. */
export const reportBehaviour = {
  start: pageSizeNum,
  pull: 'restart',
  search: { ...whileTyping.search, submitSize: 'restart' },
  refused: { rows: 'clear', fallback: '证件列表获取出错！' },
} as const;

/**
 * The service takes the producer as `factoryName`; goods without one send an empty text. The
 * promise is returned as it is, so the code of the answer is left to whoever waits for it.
 */
const licencesOf = ({ barcode, producer: factoryName = '', supplierOnlineId }: CertifiedGoods) =>
  apiRequest('/my/factory/certificate/list', { barcode, factoryName, supplierOnlineId });

/** The goods of the company with their newest certificates. */
export default function ProductCertificateScreen() {
  const showLicences = useLicences();
  // The next report is usually of the same kind.
  const [kind, setKind] = useState<ReportKind>(ofBatch);
  // `onKind` lets the form write the chosen kind back to this screen's state, so the next 新增
  // starts with it.
  return (
    <RecordList<CertifiedGoods>
      placeholder="品牌/品名/条码/供货商/生产厂家"
      behaviour={reportBehaviour}
      load={({ text, size }) =>
        apiRequest('/certificates/goods/cert/goods/list', { condition: text, currentPage: 1, pageSize: size })
      }
      keyOf={({ goodsId }) => String(goodsId)}
      card={({ row, selected, onPress }) => (
        <GoodsCard
          name={row.goodsName}
          lines={[
            [
              ['条码：', row.barcode],
              ['品牌：', row.brandName],
            ],
            [['最新证件时间：', row.lastCardTime]],
            [['品类：', row.classicTitle]],
            [['供货商：', row.supplier]],
          ]}
          producer={row.producer}
          selected={selected}
          onPress={() => onPress(row)}
          onProducer={() => showLicences(row.producer ?? '', licencesOf(row))}
        />
      )}
      title={({ goodsName }) => goodsName}
      actions={(goods) => [
        { text: '证件详情', run: () => openRoute('产品证件详情', goods) },
        { text: '索证', run: () => askForReports(goods) },
      ]}
      back={null}
      footer={
        <BottomBar>
          <Button title="新增" onPress={() => openReportForm({ kind, onKind: setKind })} />
        </BottomBar>
      }
    />
  );
}
