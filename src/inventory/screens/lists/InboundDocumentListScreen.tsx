import { apiRequest } from '@/core/api';
import { whileTyping } from '@/core/lists';
import { RecordList, type RecordsQuery, type RowTools } from '@/core/records';
import { printDocument, withOwnCompany } from '@/printing';
import { inboundKinds, subTypes } from '../../rules/stockKinds';
import { type StockRecord, statusName } from '../../rules/stockRecords';
import { movementActions, movementFacts } from './movements';

const print = (id: number) =>
  printDocument({
    fetch: () => apiRequest('/inventory/inbound/purchase/detail', { id }),
    complete: withOwnCompany,
    ticket: ({ printOutBoundOrder }) => printOutBoundOrder,
  });

const records = {
  placeholder: '单号、入库人',
  event: '入库单列表' as const,
  behaviour: {
    start: 30,
    pull: 'restart',
    ...whileTyping,
    refused: { rows: 'clear' },
  } as const,
  facts: (row: StockRecord) =>
    movementFacts(row, {
      direction: '入库',
      kind: inboundKinds[row.subType ?? 0]?.name ?? '',
      partner: '供货商：',
      status: statusName(row.status),
      more: [
        [
          { label: '数量：', value: row.totalNumber, as: 'number' },
          { label: '采购员：', value: row.companyWorker },
        ],
        [
          { label: '制单人：', value: row.createByName },
          { label: '业务员：', value: row.companyWorker },
          { label: '审核人：', value: row.auditor },
        ],
      ],
    }),
  actions: (row: StockRecord, { reload }: RowTools) =>
    movementActions(row, {
      kind: inboundKinds[row.subType ?? 0],
      print: row.subType === subTypes.purchaseReceipt && (() => print(row.id)),
      remove: () => apiRequest('/inventory/inbound/del', { id: row.id }),
      reload,
    }),
  load: ({ text, size }: RecordsQuery) =>
    apiRequest('/inventory/inbound/list', { condition: text, currentPage: 1, pageSize: size }),
};

export default function InboundDocumentListScreen() {
  return <RecordList {...records} />;
}
