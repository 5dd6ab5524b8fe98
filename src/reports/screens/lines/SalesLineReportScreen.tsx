import { useRoute } from '@react-navigation/native';
import { apiRequest } from '@/core/api';
import type { TitleOf } from '@/core/pickers';
import type { RecordsQuery } from '@/core/records';
import { useDepartmentTab } from '@/documents';
import type { LineReportQuery } from '../../contract';
import { ReportList } from '../frame/ReportList';
import { customers, goods, salesmen } from '../frame/reportTabs';
import { lineFacts, lineQuery, lineSums } from './lineReports';

const paths = {
  销售出库明细: '/data/io/sale/outbound/list',
  销售退货明细: '/data/io/sale/back/list',
  调整单明细: '/data/io/sale/adjust/list',
} as const;

const tabs = [customers, salesmen, goods];

const query = (asked: RecordsQuery<TitleOf<typeof tabs> | '时间' | '营销部门'>): LineReportQuery => ({
  ...lineQuery(asked),
  customerIds: asked.filters.客户 ?? [],
  // Left out where the filter offers no departments.
  departIds: asked.filters.营销部门,
});

/** The lines of all out-bound documents, returns or adjustments, as the route says. */
export default function SalesLineReportScreen() {
  const path = paths[useRoute().name as keyof typeof paths];
  return (
    <ReportList
      tabs={[...tabs, ...useDepartmentTab()]}
      load={(asked) => apiRequest(path, query(asked))}
      addUp={(asked) => apiRequest(`${path}/sum`, query(asked))}
      tell={lineSums}
      facts={lineFacts}
    />
  );
}
