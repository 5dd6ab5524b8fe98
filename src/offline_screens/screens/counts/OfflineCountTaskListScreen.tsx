import { openRoute } from '@/core/nav';
import type { RecordFacts } from '@/core/records';
import { freeCount, type StockTakingTask, taskStates } from '@/documents';
import { getPdrwList, type OfflineCountTask, pdUpload } from '@/offline_store';
import { OfflineRecordList } from '../lists/OfflineRecordList';
import { uploadFacts } from '../lists/storedFacts';

const isFree = ({ inventoryType }: OfflineCountTask) => inventoryType === freeCount;

const facts = (task: OfflineCountTask): RecordFacts => ({
  name: { label: '盘点编号：', value: task.code },
  lines: [
    [
      { label: '时间：', value: task.createdTime },
      { label: '盘点类型：', value: isFree(task) ? '清点' : '盘点', as: 'word' },
    ],
    [
      { label: '盘点仓库：', value: task.warehouseName, as: 'word' },
      { label: '盘点次数：', value: task.times, as: 'number' },
    ],
    [
      { label: '盘点单元：', value: task.inventoryUnitName, as: 'word' },
      task.status === taskStates.done && { label: '', value: '盘点完成', as: 'done' },
    ],
    [
      { label: '盘点人：', value: task.workerName, as: 'word' },
      { label: '盘点责任人：', value: task.chargerName, as: 'word' },
    ],
    ...uploadFacts(task),
  ],
  failed: task.uploadStatus === 2,
});

function count(task: OfflineCountTask): void {
  // Columns may be null where the service's task has no such field; the screen shows neither.
  const item = task as StockTakingTask;
  if (isFree(task)) openRoute('离线清点', { item });
  else openRoute('离线盘点', { item });
}

/** The counts that the signed-in worker makes without a network. */
export default function OfflineCountTaskListScreen() {
  return (
    <OfflineRecordList<OfflineCountTask>
      route="离线盘点任务"
      behaviour={{ start: 30, growOn: 'both' }}
      load={({ size }) => getPdrwList({ currentPage: 1, pageSize: size })}
      silent
      facts={facts}
      upload={pdUpload}
      uploadedMs={2000}
      refusedUpload="info"
      more={(task) => [{ text: '盘点', danger: true, run: () => count(task) }]}
    />
  );
}
