import { apiRequest } from '@/core/api';
import { getTypeName } from '@/core/dictionaries';
import { openRoute } from '@/core/nav';
import {
  deleteDocument,
  type RecordAction,
  type RecordFacts,
  RecordList,
  type RecordsQuery,
  type RowTools,
} from '@/core/records';
import { BottomBar, Button, type StatusKind, toast } from '@/core/ui';
import {
  type CustomerExpense,
  expenseState,
  expenseStates,
  expenseTypes,
} from '../../rules/expense/customerExpense';

const load = ({ text, size }: RecordsQuery) =>
  apiRequest('/customer/cost/list', {
    condition: text,
    currentPage: 1,
    pageSize: size,
    applyDateStart: null,
    applyDateEnd: null,
    departId: null,
    status: null,
    type: null,
  });

const colors: Readonly<Record<number, StatusKind>> = {
  [expenseState.reply]: 'waiting',
  [expenseState.audit]: 'audit',
  [expenseState.booking]: 'audit',
  [expenseState.booked]: 'done',
};

const facts = (row: CustomerExpense): RecordFacts => ({
  name: { label: '', value: row.customerName },
  amount: { label: '申请金额：', value: row.applyMoney },
  lines: [
    [
      { label: '费用编号：', value: row.code },
      { label: '费用类型：', value: getTypeName(expenseTypes, row.type), as: 'word' },
    ],
    [{ label: '活动名称：', value: row.activityName, as: 'word' }],
    [
      { label: '审批金额：', value: row.auditMoney, as: 'word' },
      { label: '上账金额：', value: row.costMoney, as: 'word' },
    ],
    [
      { label: '业务员：', value: row.worker },
      { label: '申请时间：', value: row.applyDate },
    ],
    [
      { label: '营销部门：', value: row.departName },
      { label: '上账时间：', value: row.costTime },
    ],
    [
      {
        label: '费用状态：',
        value: getTypeName(expenseStates, row.status),
        as: colors[row.status ?? 0] ?? 'draft',
      },
    ],
  ],
});

/** The states in which an expense waits for its next step. */
const waiting: readonly (number | undefined)[] = [
  expenseState.reply,
  expenseState.audit,
  expenseState.booking,
];

function actions(row: CustomerExpense, { reload }: RowTools): RecordAction[] {
  const { id, code, status, type } = row;
  const view = waiting.includes(status)
    ? {
        text: `详情(${getTypeName(expenseStates, status)})`,
        run: () => openRoute('客户费用详情', { id, status, type }),
      }
    : { text: '详情', run: () => openRoute('客户费用详情', { id }) };
  const remove = async () => {
    const done = () => toast.success('删除成功!', 1000);
    if (await deleteDocument(code, () => apiRequest('/customer/cost/del', [id]), { done })) reload();
  };
  return [view, { text: '删除', danger: true, run: remove }];
}

export default function CustomerExpenseListScreen() {
  return (
    <RecordList
      placeholder="陈列门店、活动名称"
      event="费用管理"
      behaviour={{ refused: { fallback: '客户费用列表获取出错！' } }}
      load={load}
      facts={facts}
      title={({ customerName }) => customerName}
      actions={actions}
      footer={
        <BottomBar>
          <Button title="新增费用" onPress={() => openRoute('客户费用申请')} />
        </BottomBar>
      }
    />
  );
}
