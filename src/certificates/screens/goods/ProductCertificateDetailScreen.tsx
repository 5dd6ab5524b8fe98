/*
 * Lists the reports of the goods given by the route, one report kind at a time, from either the
 * upload or the purchase list. The tab and the kind live in the screen's state and go into the
 * list as filters, which `load` reads back to pick the path and the type. A row carries its
 * reports by kind, so the card, sharing and the form all need the current `kind` to reach the
 * right one. Only cards of the upload tab can be pressed, which leads to editing, sharing or
 * asking for reports.
 */
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { formatNow } from '@/core/dates';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { useLogin } from '@/core/login';
import { useRouteParams } from '@/core/nav';
import { FileStrip } from '@/core/pickers';
import { useRowActions } from '@/core/records';
import { BottomBar, Button, Facts, Group, Page, PickerCell, TabHeaderView, toast } from '@/core/ui';
import {
  external,
  type GoodsCertificate,
  kindOf,
  ofBatch,
  producedOn,
  type ReportKind,
  reportKinds,
  reportOf,
} from '../../rules/goodsReports';
import { CertificateCard } from '../CertificateCard';
import { askForReports } from './GoodsAskSheet';
import { openReportForm } from './GoodsReportForm';

const manufacturer = 1;
/**
 * Indexed by `sourceType`: 0 gives 自己, 1 厂商 and 2 供货商, so the order is part of the meaning.
 */
const sources = ['自己', '厂商', '供货商'];
/**
 * The position is the tab number; 0 has to stay the upload list, since both `uploaded` and `load`
 * test for it.
 */
const tabs = ['上传批次列表', '采购批次列表'] as const;
const kinds = reportKinds.map(({ id, name }) => ({ value: id, label: name }));

/** The reports of one goods, kind by kind: those that were uploaded here, and those that came with what was bought. */
export default function ProductCertificateDetailScreen() {
  const goods = useRouteParams<'产品证件详情'>();
  const { goodsId, goodsName, barcode } = goods;
  // A company of type 1 gets no tab header, so its `tab` stays 0 and it sees uploads only.
  const buys = useLogin(({ login }) => login.companyType !== manufacturer);
  const [tab, setTab] = useState(0);
  const [kind, setKind] = useState<ReportKind>(ofBatch);
  const uploaded = tab === 0;
  // The page is fixed at 1, so the list can get longer only through a larger `size`.
  const list = useGrowingList<GoodsCertificate, { tab: number; kind: ReportKind }>({
    load: ({ size, filters }) =>
      apiRequest(
        filters.tab === 0 ? '/certificates/goods/cert/upload/list' : '/certificates/goods/cert/purchase/list',
        { batch: '', goodsId, currentPage: 1, pageSize: size, type: filters.kind },
      ),
    filters: { tab, kind },
    start: pageSizeNum,
    pull: 'restart',
    refused: { rows: 'clear', show: 'none' },
  });

  const share = async (row: GoodsCertificate) => {
    const { id } = reportOf(row, kind);
    if (!id) {
      toast.fail(`没有${kindOf(kind).name}，无法发送！`, 1000);
      return;
    }
    // Gives back the function that takes the toast away; it runs before the code is looked at, so
    // refusal and success both end the waiting.
    const sent = toast.blocking();
    const { code, msg = '' } = await apiRequest('/certificates/goods/cert/share', { certId: id });
    sent();
    if (code !== 0) {
      toast.fail(msg, 2000);
      return;
    }
    toast.success('发送成功！', 1000);
    const lastShareTime = formatNow('yyyy-MM-dd hh:mm:ss');
    const { field } = kindOf(kind);
    // Writes the new time into the rows on hand instead of loading them again. Rows are found by
    // report id, not by object, so one that was replaced during the request still gets it.
    list.change((rows) =>
      rows.map((one) =>
        reportOf(one, kind).id === id ? { ...one, [field]: { ...one[field], lastShareTime } } : one,
      ),
    );
  };
  const { selected, open } = useRowActions<GoodsCertificate>(
    (row) => row.goodsName,
    (row) => [
      { text: '编辑', run: () => openReportForm({ kind, goods, stored: row, onSaved: list.reload }) },
      { text: '发给客户', run: () => share(row) },
      { text: '索证', run: () => askForReports(row) },
    ],
  );
  return (
    <Page
      scroll={false}
      head={
        <Group divided>
          <Group inset>
            <Facts size={15} lines={[[['', `${goodsName ?? ''}  ${barcode ?? ''}`]]]} />
          </Group>
          <PickerCell required label="报告类型" options={kinds} value={kind} onPick={setKind} />
          {buys && <TabHeaderView data={tabs} value={tab} onChange={setTab} />}
        </Group>
      }
      footer={
        uploaded && (
          <BottomBar>
            <Button
              title="新增"
              onPress={() => openReportForm({ kind, goods, onKind: setKind, onSaved: list.reload })}
            />
          </BottomBar>
        )
      }
    >
      <GrowingListView
        list={list}
        extraData={[selected, kind]}
        row={(row) => (
          <ReportCard
            row={row}
            kind={kind}
            uploaded={uploaded}
            selected={row === selected}
            // While another list or kind loads, the rows are still those of the one before.
            onPress={uploaded && !list.loading ? () => open(row) : undefined}
          />
        )}
      />
    </Page>
  );
}

interface CardProps {
  row: GoodsCertificate;
  kind: ReportKind;
  uploaded: boolean;
  selected: boolean;
  onPress?: () => void;
}

function ReportCard({ row, kind, uploaded, selected, onPress }: CardProps) {
  // Without a `sourceType` the index below becomes -1, which yields undefined and not the name of
  // a source. Without files the card reads 无 and the strip is empty.
  const { certFiles = [], lastShareTime, sourceType } = reportOf(row, kind);
  const { name, batchLabel } = kindOf(kind);
  return (
    <CertificateCard
      selected={selected}
      onPress={onPress}
      lines={[
        [
          [`${kind === external ? '有效期' : batchLabel}：`, row.batch],
          ['日期：', producedOn(row)],
        ],
        [uploaded ? ['上次发送证件时间：', lastShareTime] : ['来源：', sources[sourceType ?? -1]]],
        [[`${name}：`, certFiles.length === 0 ? '无' : '']],
      ]}
    >
      <FileStrip files={certFiles} height={60} numbered scrolls />
    </CertificateCard>
  );
}
