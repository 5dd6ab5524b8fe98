import { apiRequest } from '@/core/api';
import type { TitleOf } from '@/core/pickers';
import type { RecordsQuery } from '@/core/records';
import type { LineReportQuery } from '../../contract';
import { ReportList } from '../frame/ReportList';
import { goods, salesmen, warehouses } from '../frame/reportTabs';
import { lineFacts, lineQuery, lineSums } from './lineReports';

const tabs = [salesmen, goods, warehouses('出库仓库'), warehouses('入库仓库')];

const query = (asked: RecordsQuery<TitleOf<typeof tabs> | '时间'>): LineReportQuery => ({
  ...lineQuery(asked),
  warehouseId1s: asked.filters.出库仓库 ?? [],
  warehouseIds: asked.filters.入库仓库 ?? [],
});

/** The lines of all transfers between warehouses. */
export default function TransferLineReportScreen() {
  return (
    <ReportList
      tabs={tabs}
      load={(asked) => apiRequest('/data/io/allocation/list', query(asked))}
      addUp={(asked) => apiRequest('/data/io/allocation/list/sum', query(asked))}
      together
      anyOrder
      tell={lineSums}
      facts={lineFacts}
    />
  );
}
