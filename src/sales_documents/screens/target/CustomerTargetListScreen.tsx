import { apiRequest } from '@/core/api';
import { byTens, quiet, whileTyping } from '@/core/lists';
import { toFixed } from '@/core/numbers';
import {
  deleteDocument,
  type RecordAction,
  type RecordFacts,
  RecordList,
  type RecordsQuery,
  type RowTools,
} from '@/core/records';
import { type CustomerTarget, tenThousandth } from '../../rules/customerTarget';

const periods: Readonly<Record<number, string>> = { 1: '月度', 2: '季度', 3: '年度' };

const facts = (row: CustomerTarget): RecordFacts => ({
  name: { label: '客户：', value: row.customerName },
  lines: [
    [
      { label: '目标类型：', value: periods[row.type ?? 0], as: 'word' },
      { label: '时间：', value: row.targetTime, as: 'word' },
    ],
    [
      { label: '目标额：', value: `${toFixed(row.targetMoney)} 万`, as: 'number' },
      { label: '已达成：', value: `${tenThousandth(row.completeMoney)} 万`, as: 'number' },
    ],
    [
      { label: '达成率：', value: `${tenThousandth(row.complete)}%`, as: 'number' },
      { label: '业务员：', value: row.workerName },
    ],
  ],
});

const load = ({ text, size }: RecordsQuery) =>
  apiRequest('/customer/target/list', {
    condition: text,
    currentPage: '1',
    customerLevelId: '',
    customerTypeId: '',
    departId: '',
    type: '',
    pageSize: size,
  });

const actions = ({ id, customerName }: CustomerTarget, { reload }: RowTools): readonly RecordAction[] => [
  {
    text: '删除',
    danger: true,
    run: async () => {
      const send = () => apiRequest('/customer/target/del', [id]);
      // The row that goes says enough.
      if (await deleteDocument(customerName, send, { done: () => {} })) reload();
    },
  },
];

export default function CustomerTargetListScreen() {
  return (
    <RecordList
      placeholder="客户名、业务员"
      behaviour={{ ...byTens, ...whileTyping, ...quiet, start: 10, growOn: 'pull' }}
      load={load}
      facts={facts}
      title={() => undefined}
      actions={actions}
      back={null}
    />
  );
}
