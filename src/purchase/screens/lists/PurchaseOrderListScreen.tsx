import { apiRequest } from '@/core/api';
import { getTypeName, slipSettlementTP } from '@/core/dictionaries';
import { openRoute } from '@/core/nav';
import { deleteDocument, RecordList, type RecordsQuery, type RowTools, usualActions } from '@/core/records';
import { documentStatus } from '@/documents';
import { printDocument, withOwnCompany } from '@/printing';
import type { PurchaseOrder } from '../../rules/purchaseRecords';
import { loadOrder } from '../loadOrder';
import { boughtFacts, buyerTab, placeholder, purchasesQuery, statusTab } from './purchaseRows';

function actions({ id, code, status, inboundId }: PurchaseOrder, { reload }: RowTools) {
  const edit = () => openRoute('修改采购订单', { id });
  // An order is audited by auditing the receipt of its goods.
  const audit = () => (inboundId ? openRoute('修改采购入库单', { id: inboundId }) : edit());
  const audited = status === documentStatus.audited;
  return usualActions({
    view: () => openRoute('采购单详情', { id }),
    edit: !audited && edit,
    audit: !audited && status !== documentStatus.draft && audit,
    print: () =>
      printDocument({
        fetch: () => loadOrder(id),
        complete: withOwnCompany,
        ticket: ({ printProcurement }) => printProcurement,
      }),
    remove: async () => {
      if (await deleteDocument(code, () => apiRequest('/purchase/del', [id]))) reload();
    },
  });
}

const records = {
  placeholder,
  event: '采购订单列表' as const,
  tabs: [statusTab, buyerTab],
  facts: (order: PurchaseOrder) =>
    boughtFacts(order, getTypeName(slipSettlementTP, order.financialStatus) || '其他状态'),
  actions,
  load: (query: RecordsQuery<'状态' | '采购员'>) =>
    apiRequest('/purchase/list', { ...purchasesQuery(query), status: query.filters.状态 ?? [] }),
};

export default function PurchaseOrderListScreen() {
  return <RecordList {...records} />;
}
