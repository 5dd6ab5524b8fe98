import { apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import {
  type RecordFacts,
  RecordList,
  type RecordsQuery,
  type RowTools,
  removeDocument,
  usualActions,
} from '@/core/records';
import { documentStatus, statusFact } from '@/documents';
import { printDocument } from '@/printing';
import { movedOn, type StockRecord, statusName } from '../../rules/stockRecords';
import { deletion } from './movements';

function facts(transfer: StockRecord): RecordFacts {
  const { status } = transfer;
  return {
    name: { label: '出库仓库：', value: transfer.warehouseName1 },
    amount: { label: '调拨金额：', value: toFixed(transfer.totalAmount) },
    lines: [
      [
        { label: '入库仓库：', value: transfer.warehouseName, as: 'name' },
        { label: '调拨数量：', value: transfer.totalNumber, as: 'number' },
      ],
      [
        { label: '单据时间：', value: transfer.createdTime },
        { label: '单号：', value: transfer.code },
      ],
      [
        { label: '调拨时间：', value: movedOn(transfer)?.slice(0, 10) },
        { label: '制单人：', value: transfer.createByName },
        { label: '审核人：', value: transfer.auditor },
      ],
      [
        { label: '审核时间：', value: status === documentStatus.audited ? transfer.auditTime : '' },
        statusFact(status, statusName(status)),
      ],
    ],
    note: { label: '备注：', value: transfer.note },
  };
}

const detail = (id: number) => apiRequest('/inventory/allocate/order/detail', { id });

function actions({ id, status }: StockRecord, { reload }: RowTools) {
  // The transfer is audited where it is changed.
  const edit = status !== documentStatus.audited && (() => openRoute('新增调拨', { id }));
  return usualActions({
    view: () => openRoute('调拨单详情', { id }),
    edit,
    audit: edit,
    print: () => printDocument({ fetch: () => detail(id), ticket: ({ transferOrder }) => transferOrder }),
    remove: async () => {
      if (await removeDocument(() => apiRequest('/inventory/allocate/order/del', { id }), deletion)) reload();
    },
  });
}

const records = {
  placeholder: '单号、制单人、产品名称、条码',
  event: '调拨单列表' as const,
  facts,
  actions,
  load: ({ text, size }: RecordsQuery) =>
    apiRequest('/inventory/allocate/order/list', { condition: text, currentPage: 1, pageSize: size }),
};

export default function TransferOrderListScreen() {
  return <RecordList {...records} />;
}
