/*
 * Lists quotations, found by name, with actions to change, view or delete each one. Changing and
 * creating open the same form; the id in the route tells them apart. A deletion reloads the list
 * once it has gone through.
 */
import { apiRequest } from '@/core/api';
import { formatDate } from '@/core/dates';
import { openRoute } from '@/core/nav';
import {
  type RecordAction,
  type RecordFacts,
  RecordList,
  type RecordsQuery,
  type RowTools,
  removeDocument,
} from '@/core/records';
import { BottomBar, Button, toast } from '@/core/ui';
import type { Quotation } from '../../rules/quotation/quotation';

/**
 * A listed quotation has an id for certain, and every action depends on it.
 */
type Row = Quotation & { id: number };

/**
 * Compared after `Number`, so '0' is closed as well. A null becomes 0 and reads as closed, whereas
 * an undefined value becomes NaN and reads as open.
 */
const closed = 0;

/**
 * A row without a creation time skips `formatDate` and leaves the value blank.
 */
const facts = (row: Row): RecordFacts => ({
  name: { label: '报价单：', value: row.name },
  lines: [
    [
      { label: '价格类型：', value: row.customerLevel, as: 'word' },
      { label: '客户类型：', value: row.customerType, as: 'word' },
    ],
    [
      { label: '账期：', value: row.accountPeriod, as: 'number' },
      { label: '折扣率：', value: row.discount, as: 'number' },
    ],
    [
      { label: '时间：', value: row.createdTime && formatDate(row.createdTime, 'yyyy-MM-dd hh:mm') },
      Number(row.valid) === closed
        ? { label: '状态：', value: '关闭', as: 'draft' }
        : { label: '状态：', value: '开启', as: 'done' },
    ],
  ],
});

const deleted = { done: () => toast.success('删除成功', 1000) };

/**
 * Built for each row; `reload` comes from the list that shows it.
 */
const actions = ({ id }: Row, { reload }: RowTools): readonly RecordAction[] => [
  { text: '修改', run: () => openRoute('新增报价单', { id }) },
  { text: '详情', run: () => openRoute('报价单详情', { id }) },
  {
    text: '删除',
    danger: true,
    // The address takes a list of ids, so the single one is wrapped: 12 is sent as [12]. The
    // request is passed as a function, which leaves it to `removeDocument` when, or whether, to
    // send it. Only a truthy answer reloads the list.
    run: async () => {
      if (await removeDocument(() => apiRequest('/quotation/del', [id]), deleted)) reload();
    },
  },
];

/** Always the first 500: a longer list asks for the same ones again. */
const load = ({ text }: RecordsQuery) =>
  apiRequest('/quotation/list', { condition: text, currentPage: 1, pageSize: 500 });

/**
 * The button passes no id, which the form reads as a new quotation. The event name is the one the
 * form returns to after saving.
 */
export default function QuotationListScreen() {
  return (
    <RecordList
      placeholder="报价单名称"
      event="产品报价单"
      load={load}
      facts={facts}
      title={({ name }) => name}
      actions={actions}
      footer={
        <BottomBar>
          <Button title="新增报价单" onPress={() => openRoute('新增报价单')} />
        </BottomBar>
      }
    />
  );
}
