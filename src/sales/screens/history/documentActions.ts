import { apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { deleteDocument, type RecordAction } from '@/core/records';
import { toast } from '@/core/ui';
import { documentStatus } from '@/documents';
import { countPrint, printDocument } from '@/printing';
import { type CustomerHistoryDocument, saleReturnType } from '../../rules/customerHistory';
import { printOrder } from '../lists/printOrder';

interface Kind {
  view: () => void;
  edit: () => void;
  remove: () => ReturnType<typeof apiRequest<'/business/sale/del'>>;
  print: () => Promise<void>;
}

function saleReturn(id: number): Kind {
  return {
    view: () => openRoute('销售退货单详情', { id }),
    edit: () => openRoute('修改销售退货单', { id }),
    remove: () => apiRequest('/business/sale/back/del', { businessId: id }),
    print: () =>
      printDocument({
        fetch: () => apiRequest('/business/sale/back/detail', { businessId: id }),
        ticket: ({ printSaleReturn }) => printSaleReturn,
        count: () => countPrint('saleReturn', id),
      }),
  };
}

/** Also for documents of any other kind: their numbers are looked up among the sales orders. */
function salesOrder(id: number): Kind {
  return {
    view: () => openRoute('销售单详情', { id }),
    edit: () => openRoute('修改销售订单', { id }),
    remove: () => apiRequest('/business/sale/del', { businessId: id }),
    print: () =>
      printOrder(id, async () => {
        const { code, msg } = await countPrint('sale', id);
        if (code !== 0 && msg) toast.info(msg);
      }),
  };
}

export function documentActions(
  { id, code, type, status }: CustomerHistoryDocument,
  reload: () => void,
): readonly RecordAction[] {
  const { view, edit, remove, print } = type === saleReturnType ? saleReturn(id) : salesOrder(id);
  const first: RecordAction = { text: '详情', run: view };
  if (status === documentStatus.audited) return [first, { text: '打印', run: print }];
  return [
    first,
    { text: '修改', run: edit },
    { text: '打印', run: print },
    {
      text: '删除',
      danger: true,
      run: async () => {
        if (await deleteDocument(code, remove)) reload();
      },
    },
  ];
}
