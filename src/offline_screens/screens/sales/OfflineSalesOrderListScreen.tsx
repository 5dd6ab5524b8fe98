import { lxkd_xsdSearchStorageName } from '@/core/constants';
import { byTens } from '@/core/lists';
import { openRoute } from '@/core/nav';
import type { KeptFilters } from '@/core/records';
import { delXsd, getXsdList, ywdUpload } from '@/offline_store';
import { offlineWorkerTab } from '../lists/choiceTabs';
import { OfflineRecordList } from '../lists/OfflineRecordList';
import { storedFacts } from '../lists/storedFacts';
import { printOrder } from './printOrder';

export default function OfflineSalesOrderListScreen() {
  return (
    <OfflineRecordList
      route="离线销售单据"
      placeholder="客户名称"
      tabs={tabs}
      kept={kept}
      behaviour={byTens}
      load={({ text, size, filters }) =>
        getXsdList({ criteria: text, workerIds: filters.业务员, currentPage: 1, pageSize: size })
      }
      facts={facts}
      nameOf={({ merchantName }) => merchantName}
      upload={ywdUpload}
      uploadQuestion="确认之后将全部上传本地的销售单据，单据过多的时候上传需要时间请您耐心等候！"
      refusedUpload="info"
      print={({ id }) => printOrder(id)}
      edit={({ id }) => openRoute('离线新增销售单', { id })}
      remove={delXsd}
      deletion={{ question: '确定是否删除', ms: 2000 }}
    />
  );
}

const tabs = [offlineWorkerTab('业务员')];
const kept: KeptFilters<'业务员'> = {
  key: lxkd_xsdSearchStorageName,
  tabs: { status: undefined, ywy: '业务员' },
};
const facts = storedFacts('客户名称：');
