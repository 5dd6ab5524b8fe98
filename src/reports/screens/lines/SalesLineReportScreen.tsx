import { useRoute } from '@react-navigation/native';
import { apiRequest } from '@/core/api';
import { useDepartmentTab } from '@/documents';
import { ReportList } from '../frame/ReportList';
import { lineFacts, lineQuery, lineSums, salesTabs } from './lineReports';

const paths = {
  销售出库明细: '/data/io/sale/outbound/list',
  销售退货明细: '/data/io/sale/back/list',
  调整单明细: '/data/io/sale/adjust/list',
} as const;

/** The lines of all deliveries, returns or adjustments, as the route says. */
export default function SalesLineReportScreen() {
  const path = paths[useRoute().name as keyof typeof paths];
  return (
    <ReportList
      tabs={[...salesTabs, ...useDepartmentTab()]}
      load={(asked) => apiRequest(path, lineQuery(asked))}
      addUp={(asked) => apiRequest(`${path}/sum`, lineQuery(asked))}
      tell={lineSums}
      facts={lineFacts}
    />
  );
}
