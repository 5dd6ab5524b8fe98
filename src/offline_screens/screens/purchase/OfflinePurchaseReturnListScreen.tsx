import { openRoute } from '@/core/nav';
import { delCgthd, getCgthdDetail, getCgthdList, ywdUpload } from '@/offline_store';
import { offlineWorkerTab } from '../lists/choiceTabs';
import { OfflineRecordList } from '../lists/OfflineRecordList';
import { printStored } from '../lists/printStored';
import { storedFacts } from '../lists/storedFacts';

export default function OfflinePurchaseReturnListScreen() {
  return (
    <OfflineRecordList
      route="离线采购退货单"
      placeholder="供货商"
      tabs={tabs}
      load={({ text, size, filters }) =>
        getCgthdList({ condition: text, workerIds: filters.采购员, currentPage: 1, pageSize: size })
      }
      facts={facts}
      nameOf={({ merchantName }) => merchantName}
      upload={ywdUpload}
      uploadQuestion="确认之后将全部上传本地的采购退货单据，单据过多的时候上传需要时间请您耐心等候！"
      refusedUpload="fail"
      print={({ id }) =>
        printStored(getCgthdDetail(id), ({ printOfflinePurchaseReceipt }) => printOfflinePurchaseReceipt)
      }
      edit={({ id }) => openRoute('离线新增采购退货单', { id })}
      remove={delCgthd}
      deletion={{ question: '是否确定删除', ms: 2000 }}
    />
  );
}

const tabs = [offlineWorkerTab('采购员')];
const facts = storedFacts('供货商名称：');
