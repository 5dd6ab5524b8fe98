type StockRoute =
  | '出库单详情'
  | '新增出库'
  | '销售出库单详情'
  | '修改销售出库单'
  | '采购退货单详情'
  | '入库单详情'
  | '新增入库'
  | '采购入库单详情'
  | '修改采购入库单'
  | '销售退货单详情'
  | '修改销售退货单';

export interface StockKind {
  name: string;
  /** Where a document is read, and where it is changed or audited. */
  view?: StockRoute;
  edit?: StockRoute;
  /** Said where there is no such route. */
  noView?: string;
  noEdit?: string;
}

type StockKinds = Readonly<Record<number, StockKind>>;

const moved = { view: '出库单详情', edit: '新增出库' } as const;
const received = { view: '入库单详情', edit: '新增入库' } as const;

export const subTypes = { salesOutbound: 1, purchaseReceipt: 6 } as const;

/** What takes goods out of a warehouse, by sub-type. */
export const outboundKinds: StockKinds = {
  1: { name: '销售出库', view: '销售出库单详情', edit: '修改销售出库单' },
  2: { name: '采购退货出库', view: '采购退货单详情' },
  3: { name: '报损出库', ...moved },
  4: { name: '盘亏出库', noView: '暂不支持查看盘亏出库', noEdit: '盘亏出库单不可修改' },
  5: { name: '其他出库', ...moved },
};

/** What brings goods into a warehouse, by sub-type. */
export const inboundKinds: StockKinds = {
  6: { name: '采购入库', view: '采购入库单详情', edit: '修改采购入库单' },
  7: { name: '销售退货入库', view: '销售退货单详情', edit: '修改销售退货单' },
  8: { name: '报溢入库', ...received },
  9: { name: '盘盈入库', noView: '暂不支持查看盘盈出库', noEdit: '暂不支持修改盘盈出库' },
  10: { name: '其他入库', ...received },
  13: { name: '生产入库', ...received },
};

/** The route on which something can be done with a document, or why there is none. */
export function stockRoute(
  kind: StockKind | undefined,
  action: 'view' | 'edit',
): { route: StockRoute } | { refused: string } {
  const route = kind?.[action];
  if (route) return { route };
  return { refused: (action === 'view' ? kind?.noView : kind?.noEdit) ?? '单据类型错误' };
}
