import type { NumberLike } from '@/core/numbers';

export interface CustomerHistoryDocument {
  id: number;
  code?: string;
  type: number;
  status?: number;
  saleStyle?: number;
  /** The kind of a return. */
  reservedStr1?: string | null;
  companyWorker?: string | null;
  totalAmount?: NumberLike;
  createdTime?: string | null;
}

export interface CustomerLineHistoryRow {
  goodsName?: string | null;
  barcode?: string | null;
  totalNumber?: NumberLike;
  price?: NumberLike;
  unit?: string | null;
  type: number;
  produceDate?: string | null;
  businessId: number;
  businessCode?: string | null;
  createdTime?: string | null;
}

export const saleReturnType = 4;

/** By the `type` of a document. */
export const documentNames: Readonly<Record<number, string>> = {
  1: '采购订单',
  2: '采购退货单',
  3: '销售订单',
  4: '销售退货单',
  5: '出库单',
  6: '入库单',
  7: '调拨单',
  8: '验收单',
  9: '原料出库单',
  10: '原料入库单',
  11: '销售调整单',
};

/** The types of the lines that went out to a customer and came back from him. */
export const lineType = { outbound: 1, returned: 3 } as const;
