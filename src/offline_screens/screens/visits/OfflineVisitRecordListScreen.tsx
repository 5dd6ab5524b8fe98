import { lxkd_bfSearchStorgeName } from '@/core/constants';
import { byTens } from '@/core/lists';
import type { KeptFilters, RecordFacts } from '@/core/records';
import { bfUpload, delVisit, getVisitList } from '@/offline_store';
import { asPage } from '../lists/asPage';
import { OfflineRecordList, type OfflineRow } from '../lists/OfflineRecordList';
import { uploadFacts } from '../lists/storedFacts';

interface VisitRow extends OfflineRow {
  customerName?: string | null;
  inTime: string | null;
  outTime: string | null;
  note: string | null;
}

const facts = (visit: VisitRow): RecordFacts => ({
  name: { label: '客户名称：', value: visit.customerName },
  lines: [
    [{ label: '进店时间：', value: visit.inTime, as: 'word' }],
    [{ label: '离店时间：', value: visit.outTime, as: 'word' }],
    ...uploadFacts(visit),
  ],
  note: { label: '备注：', value: visit.note, whole: true },
  failed: visit.uploadStatus === 2,
});

/** The visits that wait for their upload. */
export default function OfflineVisitRecordListScreen() {
  return (
    <OfflineRecordList<VisitRow>
      route="离线拜访记录"
      placeholder="客户名称"
      kept={kept}
      behaviour={byTens}
      load={({ text, size }) => getVisitList({ criteria: text, currentPage: 1, pageSize: size }).then(asPage)}
      facts={facts}
      nameOf={({ customerName }) => customerName}
      upload={bfUpload}
      uploadQuestion="确认之后将全部上传本地的拜访记录，单据过多的时候上传需要时间请您耐心等候！"
      refusedUpload="fail"
      remove={delVisit}
    />
  );
}

const kept: KeptFilters = { key: lxkd_bfSearchStorgeName, tabs: { status: undefined } };
