import { apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { cgjsfsTP, getTypeName, jsTP, saleStyleTP } from '@/core/dictionaries';
import { openEnded } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { type RecordFacts, RecordList, type RecordsQuery } from '@/core/records';
import { outboundStates, statusFact, workerTab } from '@/documents';
import { type PendingOutboundDocument, progressOf } from '../../rules/picking/pickingGoods';

function facts(row: PendingOutboundDocument): RecordFacts {
  const progress = progressOf(row);
  return {
    name: { label: '客户名称：', value: row.merchantName },
    amount: progress === undefined ? undefined : { label: '', value: `${toFixed(progress)}%` },
    lines: [
      [
        { label: '单号：', value: row.code },
        { label: '单据时间：', value: row.createdTime },
      ],
      [
        { label: '数量：', value: row.totalNumber, as: 'number' },
        { label: '金额：', value: toFixed(row.totalAmount), as: 'number' },
      ],
      [
        { label: '业务员：', value: row.companyWorker, as: 'word' },
        { label: '出库仓库：', value: row.warehouseName, as: 'word' },
      ],
      [
        { label: '制单人：', value: row.createByName },
        { label: '结算方式：', value: getTypeName(cgjsfsTP, row.settlement), as: 'word' },
      ],
      [
        { label: '销售类型：', value: getTypeName(saleStyleTP, row.saleStyle) },
        { label: '结算状态：', value: getTypeName(jsTP, row.financialStatus), as: 'word' },
      ],
      [statusFact(row.status, outboundStates[row.status ?? -1])],
    ],
    note: { label: '备注：', value: row.note, whole: true },
  };
}

const load = async ({ text, size, filters }: RecordsQuery<'业务员'>) =>
  openEnded(
    await apiRequest('/inventory/outbound/sale/ex/list', {
      condition: text,
      currentPage: 1,
      pageSize: size,
      workerIds: filters.业务员 ?? [],
    }),
    size,
  );

function open({ id, code, merchantName, createdTime, exSize, reservedNumber1 }: PendingOutboundDocument) {
  const places = { index: reservedNumber1, renumber: reservedNumber1, exSize };
  openRoute('拣货', { id, code, merchantName, createdTime, ...places });
}

const settings = {
  placeholder: '客户名、单号',
  event: '待出库列表' as const,
  tabs: [workerTab('业务员')],
  behaviour: {
    start: pageSizeNum,
    step: 10,
    search: { on: 'submit', size: 'keep' },
    refused: { show: 'info' },
  } as const,
};

export default function PendingOutboundListScreen() {
  return <RecordList {...settings} facts={facts} load={load} onOpen={open} />;
}
