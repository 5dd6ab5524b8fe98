/*
 * Describes the list of adjustments for the shared record list: which tabs filter it, what a row
 * shows, what can be done with a row and how rows are fetched. The tab titles double as the keys
 * under which chosen filters reach the load function.
 */
import { apiRequest } from '@/core/api';
import { djTP, getTypeName, jsTP } from '@/core/dictionaries';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { statesTab, type TitleOf } from '@/core/pickers';
import type { RecordAction, RecordFacts, RecordsQuery, RowTools } from '@/core/records';
import { statusFact, workerTab } from '@/documents';
import { printDocument } from '@/printing';
import type { SalesAdjustmentRow } from '../../contract';
import { recordChoices } from '../recordChoices';

/**
 * Renaming a title here also renames its key in the filters, so the load function below must
 * follow.
 */
const tabs = [
  workerTab('业务员'),
  statesTab('单据状态', [
    { id: 0, name: '草稿' },
    { id: 3, name: '待审核' },
    { id: 4, name: '已审核' },
  ]),
];

function facts(row: SalesAdjustmentRow): RecordFacts {
  return {
    name: { label: '客户名称：', value: row.merchantName },
    amount: { label: '收款金额(元)：', value: toFixed(row.totalAmount) },
    lines: [
      [{ label: '单号：', value: row.code }, statusFact(row.status, getTypeName(djTP, row.status))],
      [
        { label: '制单人：', value: row.createByName },
        { label: '单据时间：', value: row.createdTime },
      ],
      [
        { label: '业务员：', value: row.companyWorker },
        { label: '结算状态：', value: getTypeName(jsTP, row.financialStatus), as: 'word' },
      ],
      [
        { label: '原价：', value: row.originalAmount },
        { label: '现价：', value: row.presentAmount },
        { label: '数量：', value: row.totalNumber, as: 'number' },
      ],
    ],
    note: { label: '备注：', value: row.note },
  };
}

/**
 * Viewing, editing, printing and deleting all work from the row's id alone; printing fetches the
 * full detail first, because a row does not carry the goods lines a ticket is given.
 */
function actions(row: SalesAdjustmentRow, { reload }: RowTools): readonly RecordAction[] {
  const { id } = row;
  return recordChoices(row, {
    show: () => openRoute('销售调整单详情', { id }),
    edit: () => openRoute('销售调整单编辑', { id }),
    print: () =>
      printDocument({
        fetch: () => apiRequest('/business/sale/adjust/detail', { businessId: id }),
        ticket: ({ PrintSaleAdjustment }) => PrintSaleAdjustment,
      }),
    remove: () => apiRequest('/business/sale/adjust/del', { businessId: id }),
    reload,
  });
}

/**
 * The event name is the same string that the unaudit dialog refreshes and the save hook returns
 * to, so the three must change together. Loading requests page 1 each time, which leaves the size
 * as the one control over how many rows come.
 */
export const adjustmentRecords = {
  placeholder: '客户名称,业务员',
  event: '销售调整单记录' as const,
  tabs,
  facts,
  actions,
  load: ({ text, size, filters }: RecordsQuery<TitleOf<typeof tabs> | '营销部门'>) =>
    apiRequest('/business/sale/adjust/list', {
      criteria: text,
      currentPage: 1,
      pageSize: size,
      workerIds: filters.业务员 ?? [],
      status: filters.单据状态 ?? [],
      departIds: filters.营销部门,
    }),
};
