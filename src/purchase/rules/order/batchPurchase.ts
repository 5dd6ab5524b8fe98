import type { SuppliedRules } from '@/documents/rules';

/** Goods bought from several suppliers at once. */
export const batchPurchase: SuppliedRules = {
  empty: '没有商品',
  // An order with goods for nothing could not be changed later.
  check: { fails: ({ price }) => !(Number(price) > 0), text: '没有价格!' },
  speaks: 'last',
};
