import { apiRequest } from '@/core/api';
import { formatNow } from '@/core/dates';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { daysTab, type FilterTab, stateTab, type TitleOf } from '@/core/pickers';
import {
  type CardFact,
  deleteDocument,
  type RecordAction,
  type RecordFacts,
  type RecordsQuery,
  type RowTools,
  usualActions,
} from '@/core/records';
import { toast } from '@/core/ui';
import { statusFact } from '@/documents';
import type { PaymentDocument } from '../../rules/paymentDocument';
import { paymentStatus } from '../../rules/paymentEntry';
import { cashAccountTab, staffTab } from './moneyTabs';

const states = [
  { id: paymentStatus.done, name: '待审核' },
  { id: paymentStatus.audited, name: '已审核' },
];

export const deletion = { done: () => toast.success('删除成功', 1000) };

const today = () => {
  const day = formatNow('yyyy-MM-dd');
  return [day, day];
};

/** What receipts and payments have in common: the tabs, and the question that reads them. */
function listed<const Workers extends string>(type: 0 | 1, workers: Workers) {
  const tabs = [daysTab('时间', today), stateTab('单据状态', states), cashAccountTab, staffTab(workers)];
  const load = ({ text, size, filters }: RecordsQuery<TitleOf<typeof tabs>>) => {
    const [startDate, endDate] = filters.时间 ?? [];
    return apiRequest('/payment/list', {
      startDate,
      endDate,
      condition: text,
      currentPage: 1,
      pageSize: size,
      workerIds: filters[workers] ?? [],
      cashAccountId: filters.账户简称?.[0],
      status: filters.单据状态?.[0],
      type,
    });
  };
  return { tabs, load };
}

const settledCodes = ({ paymentItemList = [] }: PaymentDocument) =>
  paymentItemList.map(({ busiCode = '' }) => busiCode).join(' ');

/** `statusFact` counts the audit of goods documents as the fourth state. */
const shownState = (status: number | undefined, other: string): CardFact => {
  if (status === paymentStatus.audited) return statusFact(4, '已审核');
  if (status === paymentStatus.done) return statusFact(3, '待审核');
  return statusFact(0, status === paymentStatus.kept ? '草稿' : other);
};

const audited = ({ checkor, checkTime }: PaymentDocument): CardFact[] | false =>
  Boolean(checkor) && [
    { label: '审核人：', value: checkor },
    { label: '审核时间：', value: checkTime },
  ];

const remove = async ({ id, code }: PaymentDocument, { reload }: RowTools) => {
  if (await deleteDocument(code, () => apiRequest('/payment/del', { id }), deletion)) reload();
};

export const receiptRecords = () => ({
  placeholder: '客户名称/户名/收款人/单号/源单号',
  event: '收款单列表' as const,
  ...listed(0, '业务员'),
  unfinished: ([time]: readonly FilterTab[]) =>
    time?.chooseArr?.filter(Boolean).length === 2 ? undefined : '请选择开始时间和结束时间！',
  facts: (row: PaymentDocument): RecordFacts => ({
    name: { label: '客户：', value: row.partnerName },
    amount: { label: '金额 ：', value: toFixed(row.paidMoney) },
    lines: [
      [
        { label: '创建时间：', value: row.createdTime },
        { label: '单号：', value: row.code },
      ],
      [{ label: '源单号：', value: settledCodes(row) }],
      [
        { label: '业务员：', value: row.saleWorkerName },
        { label: '收款人：', value: row.workerName },
      ],
      audited(row),
      [shownState(row.status, '其他')],
    ],
    note: { label: '备注：', value: row.note },
  }),
  actions: (row: PaymentDocument, tools: RowTools): readonly RecordAction[] => {
    const { id, status } = row;
    // The receipt is audited where it is changed.
    const edit = status !== paymentStatus.audited && (() => openRoute('新增收款', { id }));
    return usualActions({
      view: () => openRoute('收款单详情', { id }),
      edit,
      audit: edit,
      remove: () => remove(row, tools),
    });
  },
});

export const paymentRecords = () => ({
  placeholder: '供货商名称/户名/付款人/单号/源单号',
  event: '付款单列表' as const,
  ...listed(1, '采购员'),
  facts: (row: PaymentDocument): RecordFacts => ({
    name: { label: '供货商：', value: row.partnerName },
    amount: { label: '金额 ：', value: toFixed(row.paidMoney) },
    lines: [
      [
        { label: '时间：', value: row.createdTime },
        { label: '单号：', value: row.code },
      ],
      [{ label: '源单号：', value: settledCodes(row) }],
      [{ label: '付款人：', value: row.workerName }],
      audited(row),
      [shownState(row.status, '草稿')],
    ],
    note: { label: '备注：', value: row.note },
  }),
  actions: (row: PaymentDocument, tools: RowTools): readonly RecordAction[] => {
    const { id, status } = row;
    return usualActions({
      view: () => openRoute('付款单详情', { id }),
      change: status !== paymentStatus.audited && (() => openRoute('新增付款', { id })),
      remove: () => remove(row, tools),
    });
  },
});
