import type { SuppliedRules } from '@/documents/rules';

/** Goods ordered from several suppliers of the business circle at once. */
export const batchOrder: SuppliedRules = {
  empty: '没有商品,请选择产品',
  // A supplier finds what is ordered by its barcode.
  check: { fails: ({ barcode }) => !barcode, text: '没有条码的非标准商品不能批量报货!' },
  speaks: 'first',
  unsent: ['merchantName', 'brandName', 'norms', 'packNorms', 'produceDate'],
};
