import { apiRequest } from '@/core/api';
import { cgjsTP, getTypeName } from '@/core/dictionaries';
import { openRoute } from '@/core/nav';
import { deleteDocument, RecordList, type RecordsQuery, type RowTools, usualActions } from '@/core/records';
import { scrollableAlert, toast } from '@/core/ui';
import { documentStatus } from '@/documents';
import { printDocument, withDues, withOwnCompany } from '@/printing';
import type { PurchaseReceipt } from '../../rules/purchaseRecords';
import { boughtFacts, buyerTab, placeholder, purchasesQuery, statusTab } from './purchaseRows';

const deletion = {
  done: (msg: string) => toast.success(msg || '删除成功！', 1000),
  refused: (msg: string) => scrollableAlert('提示', msg),
};

/** The purchase ticket reads the lines under the name that orders have for them. */
async function loadForPrint(id: number) {
  const { item, ...answer } = await apiRequest('/inventory/inbound/purchase/detail', { id });
  return { ...answer, item: item && withDues({ ...item, itemVoList: item.items }) };
}

function actions({ id, code, status }: PurchaseReceipt, { reload }: RowTools) {
  const audited = status === documentStatus.audited;
  // The receipt is audited where it is changed.
  const edit = !audited && (() => openRoute('修改采购入库单', { id }));
  return usualActions({
    view: () => openRoute('采购入库单详情', { id }),
    edit,
    audit: edit,
    print: () =>
      printDocument({
        fetch: () => loadForPrint(id),
        complete: withOwnCompany,
        ticket: ({ printProcurement }) => printProcurement,
      }),
    remove:
      !audited &&
      (async () => {
        const send = () => apiRequest('/inventory/inbound/purchase/del', { id });
        if (await deleteDocument(code, send, deletion)) reload();
      }),
  });
}

const records = {
  placeholder,
  event: '采购入库单列表' as const,
  tabs: [statusTab, buyerTab],
  behaviour: { start: 30, pull: 'restart', refused: { rows: 'clear', show: 'none' } } as const,
  facts: (receipt: PurchaseReceipt) =>
    boughtFacts(receipt, getTypeName(cgjsTP, receipt.financialStatus) || '其他状态'),
  actions,
  load: (query: RecordsQuery<'状态' | '采购员'>) =>
    apiRequest('/inventory/inbound/purchase/list', {
      ...purchasesQuery(query),
      orderStatus: query.filters.状态 ?? [],
    }),
};

export default function PurchaseReceiptListScreen() {
  return <RecordList {...records} />;
}
