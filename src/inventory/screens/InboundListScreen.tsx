import { apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import {
  DocumentRecords,
  type RecordAction,
  type RecordFacts,
  type RecordsQuery,
  type RecordsWork,
  removeDocument,
} from '@/documents';
import type { InboundRow } from '../contract';

const statuses = [
  { label: '草稿', value: 0 },
  { label: '待审核', value: 3 },
  { label: '已审核', value: 4 },
];
const facts = ({ merchantName, code, createdTime, totalNumber, status }: InboundRow): RecordFacts => ({
  name: { label: '往来单位：', value: merchantName },
  lines: [
    [
      { label: '单据时间：', value: createdTime },
      { label: '单号：', value: code },
    ],
    [
      { label: '数量：', value: totalNumber, as: 'number' },
      { label: '单据状态：', value: statuses.find(({ value }) => value === status)?.label, as: 'draft' },
    ],
  ],
});

const actions = ({ id }: InboundRow, { reload }: RecordsWork): readonly RecordAction[] => [
  { text: '详情', run: () => openRoute('新增调拨', { id }) },
  {
    text: '删除',
    danger: true,
    run: async () => {
      if (await removeDocument(() => apiRequest('/inventory/inbound/del', { id }))) reload();
    },
  },
];

const load = ({ text, size }: RecordsQuery) =>
  apiRequest('/inventory/inbound/list', {
    condition: text,
    currentPage: 1,
    pageSize: size,
  });

export default function InboundListScreen() {
  return (
    <DocumentRecords
      placeholder="单号/往来单位"
      event="入库单列表"
      tabs={[]}
      growth={{ start: 30, pull: 'restart', search: { on: 'key' }, refused: { rows: 'clear' } }}
      {...{ load, facts, actions }}
    />
  );
}
