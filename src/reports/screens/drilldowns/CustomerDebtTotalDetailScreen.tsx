import { apiRequest } from '@/core/api';
import { byTens } from '@/core/lists';
import { toFixed } from '@/core/numbers';
import { type RecordFacts, RecordList } from '@/core/records';
import type { CustomerDebtDrillRow } from '../../contract';

const facts = (customer: CustomerDebtDrillRow): RecordFacts => ({
  name: { label: '客户名称：', value: customer.customerName },
  lines: [
    [
      { label: '客户类型：', value: customer.customerTypeName },
      { label: '客户等级：', value: customer.customerLevelName },
    ],
    [
      { label: '联系人：', value: customer.contactor },
      { label: '联系电话：', value: customer.phone },
    ],
    [
      { label: '应收金额：', value: toFixed(customer.requiredMoney), as: 'number' },
      { label: '欠款金额：', value: toFixed(customer.totalDebt), as: 'number' },
    ],
  ],
});

/** The customers behind the month's figure of unpaid documents. */
export default function CustomerDebtTotalDetailScreen() {
  return (
    <RecordList
      behaviour={{ ...byTens, start: 100 }}
      load={({ size }) =>
        apiRequest('/excitation/statistic/customer/debt/data/permission/list', {
          condition: '',
          currentPage: 1,
          pageSize: size,
        })
      }
      facts={facts}
      back={null}
    />
  );
}
