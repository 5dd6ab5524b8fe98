import { byTens } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { delXsthd, getXsthdDetail, getXsthdList, ywdUpload } from '@/offline_store';
import { offlineWarehouseTab, offlineWorkerTab } from '../lists/choiceTabs';
import { OfflineRecordList } from '../lists/OfflineRecordList';
import { printStored } from '../lists/printStored';
import { storedFacts } from '../lists/storedFacts';

export default function OfflineSalesReturnListScreen() {
  return (
    <OfflineRecordList
      route="离线销售退货单"
      placeholder="客户名称"
      tabs={tabs}
      behaviour={byTens}
      load={({ text, size, filters }) =>
        getXsthdList({
          criteria: text,
          workerIds: filters.业务员,
          warehouseIds: filters.入库仓库,
          currentPage: 1,
          pageSize: size,
        })
      }
      silent
      facts={facts}
      nameOf={({ merchantName }) => merchantName}
      upload={ywdUpload}
      uploadQuestion="确认之后将全部上传本地的销售退货单据，单据过多的时候上传需要时间请您耐心等候！"
      refusedUpload="info"
      print={({ id }) =>
        printStored(getXsthdDetail(id), ({ printOfflineSaleReturn }) => printOfflineSaleReturn)
      }
      edit={({ id }) => openRoute('离线新增销售退货单', { id })}
      remove={delXsthd}
      deletion={{ question: '是否确定删除', ms: 2000 }}
    />
  );
}

const tabs = [offlineWorkerTab('业务员'), offlineWarehouseTab('入库仓库')];
const facts = storedFacts('客户名称：');
