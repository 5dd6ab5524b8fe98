/*
 * Decides what can be done with a row of the mixed list of outbound documents and returns. The
 * row's type selects one of two sets of functions with the same shape, and the shared part adds
 * what both need: keeping filters before an edit, and reloading after a deletion.
 */
import { type ApiResult, apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { deleteDocument, type RecordAction, type RowTools, usualActions } from '@/core/records';
import { documentStatus } from '@/documents';
import { countPrint, printDocument } from '@/printing';
import { isReturn, type SalesOutboundListRow } from '../../rules/outbound/outboundRow';
import { storedReturn } from '../storedReturn';

/**
 * What both kinds of document must supply, so that the shared part need not know which it has.
 * Copying is optional, as returns alone have it.
 */
interface Kind {
  view: () => void;
  edit: () => void;
  /** Begins a new document as this one. */
  copy?: () => void;
  remove: () => Promise<ApiResult<null>>;
  print: () => Promise<void>;
}

function saleReturn(id: number): Kind {
  return {
    view: () => openRoute('销售退货单详情', { id }),
    edit: () => openRoute('修改销售退货单', { id }),
    // Opens the same route as an edit; the copy flag alone tells the two apart.
    copy: () => openRoute('修改销售退货单', { id, copy: true }),
    remove: () => storedReturn.remove(id),
    print: () => storedReturn.print(id, () => countPrint('saleReturn', id)),
  };
}

function outbound(id: number): Kind {
  return {
    view: () => openRoute('销售出库单详情', { id }),
    // Names the records list as the place to go after saving, in place of the form's default.
    edit: () => openRoute('修改销售出库单', { id, navigationBack: '销售出库单记录' }),
    remove: () => apiRequest('/inventory/outbound/sale/del', id),
    print: () =>
      printDocument({
        fetch: () => apiRequest('/inventory/outbound/sale/detail', { id }),
        ticket: ({ printSaleOutOrder }) => printSaleOutOrder,
        handedOver: () => countPrint('sale', id),
      }),
  };
}

/** What a tap on a row offers. Whether an audited document can go is up to the service. */
export function outboundActions(
  row: SalesOutboundListRow,
  { reload, keepFilters }: RowTools,
): readonly RecordAction[] {
  const { id, code, status } = row;
  const { view, edit, copy, remove, print } = (isReturn(row) ? saleReturn : outbound)(id);
  // Filters are kept before the route opens, since the edit leads away from the list.
  const change = () => {
    keepFilters();
    edit();
  };
  // An audited document gets false in place of the edit function, and an outbound document has
  // undefined for the copy. The status goes through Number, so a numeric text compares correctly
  // too.
  const runs = {
    view,
    copy,
    edit: Number(status) !== documentStatus.audited && change,
    print,
    remove: async () => {
      // The list reloads only if the deletion reports success; otherwise the rows stay as they
      // are.
      if (await deleteDocument(code, remove)) reload();
    },
  };
  return usualActions(runs, { edit: '修改' });
}
