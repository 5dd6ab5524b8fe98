import { apiRequest } from '@/core/api';
import { cklxTP } from '@/core/dictionaries';
import { daysTab, stateTab, type TitleOf } from '@/core/pickers';
import { RecordList, type RecordsQuery, type RowTools } from '@/core/records';
import { toast } from '@/core/ui';
import { outboundStates, warehouseTab, workerTab } from '@/documents';
import { countPrint, printData, printDocument, withDues, withSaleTitles } from '@/printing';
import { outboundKinds, subTypes } from '../../rules/stockKinds';
import type { StockRecord } from '../../rules/stockRecords';
import { movementActions, movementFacts } from './movements';

/** The ticket of a sales order reads the lines under the name that orders have for them. */
async function loadForPrint(id: number) {
  const { item, ...answer } = await apiRequest('/inventory/outbound/sale/detail', { id });
  return { ...answer, item: item && withDues({ ...item, itemVoList: item.items }) };
}

const print = (id: number) =>
  printDocument({
    fetch: () => loadForPrint(id),
    complete: withSaleTitles,
    ticket: ({ printSaleOrder }) => printSaleOrder,
    send: printData,
    handedOver: async () => {
      const { code, msg } = await countPrint('sale', id);
      if (code !== 0 && msg) toast.info(msg);
    },
  });

const tabs = [
  stateTab('出库类型', cklxTP),
  { ...warehouseTab('出库仓库'), multiple: false },
  workerTab('业务员', '/common/company/worker/list/by/jobtitle/type'),
  daysTab('时间'),
];

const records = {
  placeholder: '单号/出库人/产品名/条码',
  event: '出库单列表' as const,
  tabs,
  facts: (row: StockRecord) =>
    movementFacts(row, {
      direction: '出库',
      kind: outboundKinds[row.subType ?? 0]?.name ?? '错误类型',
      partner: '客户名称：',
      status: outboundStates[row.status ?? -1],
      more: [
        [
          { label: '业务员：', value: row.companyWorker },
          { label: '出库人：', value: row.exPerson },
        ],
        [
          { label: '制单人：', value: row.createByName },
          { label: '审核人：', value: row.auditor },
        ],
      ],
    }),
  actions: (row: StockRecord, { reload }: RowTools) =>
    movementActions(row, {
      kind: outboundKinds[row.subType ?? 0],
      print: row.subType === subTypes.salesOutbound && (() => print(row.id)),
      remove: () => apiRequest('/inventory/outbound/del', { id: row.id }),
      reload,
    }),
  load: ({ text, size, filters }: RecordsQuery<TitleOf<typeof tabs>>) => {
    const [startDate, endDate] = filters.时间 ?? [];
    return apiRequest('/inventory/outbound/list', {
      condition: text,
      currentPage: 1,
      pageSize: size,
      startDate: startDate || null,
      endDate: endDate || null,
      outboundType: filters.出库类型?.[0],
      warehouseId: filters.出库仓库?.[0],
      workerIds: filters.业务员 ?? [],
    });
  },
};

export default function OutboundDocumentListScreen() {
  return <RecordList {...records} />;
}
