import { apiRequest } from '@/core/api';
import { byTens } from '@/core/lists';
import { type RecordFacts, RecordList } from '@/core/records';
import type { UnvisitedStoreRow } from '../../contract';

const facts = ({ customerName, address, contactor, phone }: UnvisitedStoreRow): RecordFacts => ({
  name: { label: '客户名称：', value: customerName },
  lines: [
    [{ label: '地址：', value: address, as: 'word' }],
    [
      { label: '联系人：', value: contactor },
      { label: '联系电话：', value: phone },
    ],
  ],
});

/** The stores behind the month's figure of those that nobody visited for 20 days. */
export default function UnvisitedStoresDetailScreen() {
  return (
    <RecordList
      behaviour={byTens}
      load={({ size }) =>
        apiRequest('/excitation/statistic/no/visit/data/permission/list', {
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
