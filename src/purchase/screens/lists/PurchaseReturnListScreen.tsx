import { apiRequest } from '@/core/api';
import { getTypeName, returnStyleTP } from '@/core/dictionaries';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import {
  deleteDocument,
  type RecordFacts,
  RecordList,
  type RecordsQuery,
  type RowTools,
  usualActions,
} from '@/core/records';
import { documentStatus, statusFact } from '@/documents';
import { printData, printDocument, withOwnCompany } from '@/printing';
import type { PurchaseReturn } from '../../rules/purchaseRecords';
import { buyerTab, placeholder, purchasesQuery } from './purchaseRows';

const statuses: Readonly<Record<number, string>> = { 0: '草稿', 3: '待审核', 4: '已审核' };
const settlements: Readonly<Record<number, string>> = { 1: '待交帐', 2: '待回单', 3: '待结算' };

function facts(row: PurchaseReturn): RecordFacts {
  return {
    name: { label: '供货商：', value: row.merchantName },
    amount: { label: '退货金额：', value: toFixed(row.totalAmount) },
    lines: [
      [
        { label: '单据时间：', value: row.createdTime },
        { label: '单号：', value: row.code },
      ],
      [
        { label: '退货时间：', value: (row.reservedStr6 || row.createdTime)?.slice(0, 10) },
        { label: '采购员：', value: row.companyWorker, as: 'word' },
      ],
      [
        { label: '数量：', value: row.totalNumber, as: 'number' },
        { label: '出库仓库：', value: row.warehouseName, as: 'word' },
      ],
      [
        { label: '退货方式：', value: getTypeName(returnStyleTP, row.saleStyle) },
        { label: '退货类型：', value: row.reservedStr1 },
      ],
      [
        { label: '结算状态：', value: settlements[row.financialStatus ?? 0] ?? '已结算', as: 'word' },
        statusFact(row.status, statuses[row.status ?? -1]),
      ],
    ],
    note: { label: '备注：', value: row.note },
  };
}

function actions({ id, code, status }: PurchaseReturn, { reload }: RowTools) {
  // The return is audited where it is changed.
  const edit = status !== documentStatus.audited && (() => openRoute('修改采购退货单', { id }));
  return usualActions({
    view: () => openRoute('采购退货单详情', { id }),
    edit,
    audit: edit,
    print: () =>
      printDocument({
        fetch: () => apiRequest('/purchase/return/goods/detail', id),
        complete: withOwnCompany,
        ticket: ({ printPurchaseReceipt }) => printPurchaseReceipt,
        send: printData,
      }),
    remove: async () => {
      if (await deleteDocument(code, () => apiRequest('/purchase/return/goods/del', [id]))) reload();
    },
  });
}

const records = {
  placeholder,
  event: '采购退货单列表' as const,
  tabs: [buyerTab],
  title: () => undefined,
  facts,
  actions,
  load: (query: RecordsQuery<'采购员'>) => apiRequest('/purchase/return/goods/list', purchasesQuery(query)),
};

export default function PurchaseReturnListScreen() {
  return <RecordList {...records} />;
}
