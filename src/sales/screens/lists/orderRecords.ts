import { apiRequest } from '@/core/api';
import { getTypeName, jsTP } from '@/core/dictionaries';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { daysTab, type FilterTabDef, type TitleOf } from '@/core/pickers';
import {
  deleteDocument,
  type KeptFilters,
  type RecordAction,
  type RecordFacts,
  type RecordsQuery,
  type RowTools,
  usualActions,
} from '@/core/records';
import { toast } from '@/core/ui';
import { documentStatus, outboundStates, statusFact, workerTab } from '@/documents';
import type { SalesOrdersQuery } from '../../contract';
import type { SalesOrderListRow } from '../../rules/storedOrder';
import { printOrder } from './printOrder';

const route = '销售订单记录' as const;

const states: FilterTabDef<'状态'> = {
  title: '状态',
  choices: outboundStates.map((label, value) => ({ label, value })),
};

const tabs = [states, daysTab('制单时间'), workerTab('业务员')];

type Tab = TitleOf<typeof tabs>;

export type OrdersAsked = RecordsQuery<Tab | '营销部门'>;

const kept: KeptFilters<Tab> = { key: 'xsdlb_searchStorage', tabs: { status: '状态', ywy: '业务员' } };

export function ordersQuery({ text, size, filters }: OrdersAsked): SalesOrdersQuery {
  const [startDate, endDate] = filters.制单时间 ?? [];
  return {
    customerId: '',
    criteria: text,
    status: filters.状态 ?? [],
    workerIds: filters.业务员 ?? [],
    currentPage: 1,
    pageSize: size,
    startDate: startDate || null,
    endDate: endDate || null,
    departIds: filters.营销部门,
  };
}

function facts(order: SalesOrderListRow): RecordFacts {
  return {
    name: { label: '客户名称：', value: order.merchantName },
    amount: { label: '金额：', value: toFixed(order.totalAmount) },
    lines: [
      [
        { label: '单据时间：', value: order.createdTime },
        { label: '单号：', value: order.code },
      ],
      [
        { label: '数量：', value: order.totalNumber, as: 'number' },
        { label: '结算状态：', value: getTypeName(jsTP, order.financialStatus), as: 'word' },
        statusFact(order.status, outboundStates[order.status ?? -1]),
      ],
    ],
    note: { label: '备注：', value: order.note },
  };
}

function actions(
  { id, code, status, outboundId }: SalesOrderListRow,
  { reload, keepFilters }: RowTools,
): readonly RecordAction[] {
  const edit = () => {
    keepFilters();
    openRoute('修改销售订单', { id });
  };
  // An order is audited by auditing its out-bound document.
  const audit = () => {
    if (!outboundId || outboundId < 0) {
      toast.info('当前订单为草稿状态，不能进行审核');
      return;
    }
    keepFilters();
    openRoute('修改销售出库单', { id: outboundId, navigationBack: route });
  };
  const remove = async () => {
    if (await deleteDocument(code, () => apiRequest('/business/sale/del', { businessId: id }))) reload();
  };
  const audited = status === documentStatus.audited;
  return usualActions({
    view: () => openRoute('销售单详情', { id }),
    edit: !audited && edit,
    audit: !audited && status !== documentStatus.draft && audit,
    print: () => printOrder(id),
    remove,
  });
}

/** The list of sales orders, as the frame of the document lists takes it. */
export const orderRecords = {
  placeholder: '客户名/单号/产品名/条码',
  event: route,
  tabs,
  kept,
  facts,
  actions,
  load: (query: OrdersAsked) => apiRequest('/business/sale/list', ordersQuery(query)),
};
