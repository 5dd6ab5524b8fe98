import { apiRequest } from '@/core/api';
import { jsTP } from '@/core/dictionaries';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { daysOf, daysTab, searchedTab, stateTab } from '@/core/pickers';
import {
  deleteDocument,
  type RecordAction,
  type RecordFacts,
  type RecordsQuery,
  type RowTools,
  usualActions,
} from '@/core/records';
import { toast } from '@/core/ui';
import { statusFact } from '@/documents';
import type { Side } from '../../rules/documentKinds';
import type { ReconciliationStatement } from '../../rules/statement';
import { leftOfStatement, statementStatus } from '../../rules/statementEntry';
import { statementCalls } from '../statementCalls';
import { statementState } from '../statementState';
import { staffTab } from './moneyTabs';

type Asked<Partners extends string = never> = RecordsQuery<'时间' | '对账人' | '结算状态' | Partners>;

const query = ({ text, size, filters }: Asked) => ({
  condition: text,
  currentPage: 1,
  pageSize: size,
  ...daysOf(filters.时间),
  reconIds: filters.对账人 ?? [],
  status: filters.结算状态?.[0],
});

const sides = {
  sales: {
    partner: '客户：',
    amount: '销售额：',
    left: '应收余额：',
    paid: '已收金额：',
    deleted: () => toast.success('删除成功', 1000),
    partners: searchedTab('客户名称', (keyword) => apiRequest('/customer/name/list', { keyword })),
    load: (asked: Asked<'客户名称'>) =>
      apiRequest('/business/reconciliation/list', {
        ...query(asked),
        customerIds: asked.filters.客户名称 ?? [],
      }),
  },
  purchase: {
    partner: '供货商：',
    amount: '采购额：',
    left: '应付余额：',
    paid: '已付金额：',
    deleted: () => toast.success('对账单删除成功！', 1000),
    partners: searchedTab('供货商', (keyword) => apiRequest('/common/supplier/list', { keyword })),
    load: (asked: Asked<'供货商'>) =>
      apiRequest('/purchase/business/reconciliation/list', {
        ...query(asked),
        supplierIds: asked.filters.供货商 ?? [],
      }),
  },
};

const states = jsTP.map(({ id, name }) => ({ id: Number(id), name }));

/** The list of one kind of statements, as the frame of the document lists takes it. */
export function statementRecords(side: Side) {
  const { partner, amount, left, paid, deleted, partners, load } = sides[side];
  const { event, entry, detail, remove } = statementCalls[side];
  return {
    placeholder: '单号、制单人',
    event,
    tabs: [daysTab('时间'), partners, staffTab('对账人', -1), stateTab('结算状态', states)],
    load,
    facts: (row: ReconciliationStatement): RecordFacts => ({
      name: { label: partner, value: row.customerName ?? row.supplierName },
      amount: { label: left, value: toFixed(leftOfStatement(row)) },
      lines: [
        [
          { label: '时间：', value: row.createdTime },
          { label: '单号：', value: row.code },
        ],
        [
          { label: amount, value: toFixed(row.totalReceivable), as: 'word' },
          { label: '优惠额：', value: toFixed(row.discount) },
        ],
        [
          { label: '资金抵扣：', value: toFixed(row.totalFund) },
          { label: '费用抵扣：', value: toFixed(row.totalFees) },
        ],
        [
          {
            label: '源单号：',
            value: (row.businessList ?? []).map(({ businessCode = '' }) => businessCode).join(' '),
          },
        ],
        [
          { label: '对账人：', value: row.reconcileName },
          { label: '制单人：', value: row.createName },
        ],
        [
          { label: paid, value: toFixed(row.paidMoney), as: 'word' },
          statusFact(row.status, statementState(row.status), '结算状态：'),
        ],
      ],
      note: { label: '备注：', value: row.note },
    }),
    actions: ({ id, code, status }: ReconciliationStatement, { reload }: RowTools): RecordAction[] =>
      usualActions({
        view: () => openRoute(detail, { id }),
        change: status !== statementStatus.settled && (() => openRoute(entry, { id })),
        remove: async () => {
          if (await deleteDocument(code, () => remove(id), { done: deleted })) reload();
        },
      }),
  };
}
