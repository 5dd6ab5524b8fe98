import { apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { toFixed } from '@/core/numbers';
import type { RecordFacts, RecordsQuery } from '@/core/records';
import { useDepartmentTab } from '@/documents';
import type { CustomerBillingQuery, CustomerBillingRow, CustomerBillingSummary } from '../../contract';
import type { Sums } from '../frame/DaysHead';
import { ReportList, reportQuery } from '../frame/ReportList';
import { customers, salesmanOrNone } from '../frame/reportTabs';

const query = (asked: RecordsQuery<'时间' | '客户' | '业务员' | '营销部门'>): CustomerBillingQuery => ({
  ...reportQuery(asked),
  departIds: asked.filters.营销部门,
  customerId: asked.filters.客户 ?? [],
  workerId: asked.filters.业务员,
  sortList: [],
});

const sums = ({ orderTimes, saleMoney, customerOnceSaleMoney }: CustomerBillingSummary): Sums => [
  ['开单次数：', toFixed(orderTimes)],
  ['销售额(元)：', toFixed(saleMoney)],
  ['客单金额(元)：', toFixed(customerOnceSaleMoney)],
];

const facts = (row: CustomerBillingRow): RecordFacts => ({
  name: { label: '客户名称：', value: row.customerName },
  lines: [
    [
      { label: '业务员：', value: row.workerName },
      { label: '开单次数：', value: row.orderTimes, as: 'number' },
    ],
    [
      { label: '间隔时间：', value: `${toFixed(row.intervalDays)} 天` },
      { label: '销售额(元)：', value: toFixed(row.saleMoney), as: 'number' },
    ],
    [{ label: '客单金额(元)：', value: toFixed(row.customerOnceSaleMoney) }],
  ],
});

/** How often each customer buys, and for how much. */
export default function CustomerBillingStatsScreen() {
  return (
    <ReportList
      tabs={[customers, salesmanOrNone, ...useDepartmentTab()]}
      behaviour={{ start: pageSizeNum, pull: 'none' }}
      load={(asked) => apiRequest('/data/io/customer/sale/order/list', query(asked))}
      addUp={(asked) => apiRequest('/data/io/customer/sale/order/summarizing', query(asked))}
      tell={sums}
      facts={facts}
    />
  );
}
