import { openRoute } from '@/core/nav';
import { delCgd, getCgdList, ywdUpload } from '@/offline_store';
import { type Tickets, withDues } from '@/printing';
import type { StoredOrder } from '@/purchase';
import { offlineWorkerTab } from '../lists/choiceTabs';
import { OfflineRecordList } from '../lists/OfflineRecordList';
import { printStored } from '../lists/printStored';
import { storedFacts } from '../lists/storedFacts';
import { loadPurchaseOrder } from '../loadOrder';

export default function OfflinePurchaseOrderListScreen() {
  return (
    <OfflineRecordList
      route="离线采购单据"
      placeholder="供货商"
      tabs={tabs}
      load={({ text, size, filters }) =>
        getCgdList({ condition: text, workerIds: filters.采购员, status: [], currentPage: 1, pageSize: size })
      }
      facts={facts}
      nameOf={({ merchantName }) => merchantName}
      upload={ywdUpload}
      uploadQuestion="确认之后将全部上传本地的采购单据，单据过多的时候上传需要时间请您耐心等候！"
      refusedUpload="info"
      print={({ id }) => printStored(loadPurchaseOrder(id), ticket)}
      edit={({ id }) => openRoute('离线新增采购单', { id })}
      remove={delCgd}
      deletion={{ question: '是否确定删除', ms: 1000 }}
    />
  );
}

const tabs = [offlineWorkerTab('采购员')];
const facts = storedFacts('供货商名称：');
const ticket =
  ({ printOfflineProcurement }: Tickets) =>
  ({ businessItemList, ...order }: StoredOrder) =>
    printOfflineProcurement(withDues({ ...order, itemVoList: businessItemList }));
