import { companyHas } from '@/core/company';

export type CompanyGoodsPath = `/common/company/goods/list${
  | 1
  | 2
  | 3
  | 4
  | 5
  | 6
  | 7
  | 8
  | 9
  | 10
  | 11
  | 12
  | 13
  | 14
  | '1t'
  | '2t'
  | '3i'}`;

/** Lists of the company's goods take pages, those of the business circle conditions. */
type ListAddress =
  | { path: CompanyGoodsPath; form: 'page' }
  | { path: '/business/circle/purchase/query/goods/list'; form: 'condition' };

/** On, off, or as the company's setting of that name has it. */
type Shown = boolean | 'saleViewStock' | 'stockViewPrice';

export type ServiceList = ListAddress & {
  /** The chosen amount in a sales picker. */
  money: Shown;
  /** The stock of single batches: shown, and taken over into a line. */
  batchStock: Shown;
};

function company(path: CompanyGoodsPath, money: Shown, batchStock: Shown): ServiceList {
  return { path, form: 'page', money, batchStock };
}

/** By the type that a caller of a picker names: goods that are ... */
export const goodsLists = {
  1: company('/common/company/goods/list1', true, false), // bought
  2: company('/common/company/goods/list2', true, 'saleViewStock'), // sold
  3: company('/common/company/goods/list3', false, true), // moved
  4: company('/common/company/goods/list4', false, false), // given away as expenses
  5: company('/common/company/goods/list5', 'stockViewPrice', true), // received
  6: company('/common/company/goods/list6', 'stockViewPrice', true), // delivered
  7: company('/common/company/goods/list7', true, true),
  8: company('/common/company/goods/list8', true, true),
  9: company('/common/company/goods/list9', false, false),
  10: company('/common/company/goods/list10', false, false), // bought from several suppliers
  11: company('/common/company/goods/list11', false, false), // counted as one unit
  12: company('/common/company/goods/list12', false, false),
  13: company('/common/company/goods/list13', false, false),
  14: company('/common/company/goods/list14', false, false),
  15: company('/common/company/goods/list1t', true, false), // sent back to suppliers
  16: company('/common/company/goods/list2t', true, 'saleViewStock'), // taken back from customers
  17: company('/common/company/goods/list3i', false, true), // found in a free count
  20: {
    path: '/business/circle/purchase/query/goods/list',
    form: 'condition',
    money: false,
    batchStock: false,
  },
  222: company('/common/company/goods/list2t', true, 'saleViewStock'), // with a new price
} satisfies Record<number, ServiceList>;

export type GoodsListType = keyof typeof goodsLists;

/** Whether a list's feature is on in this company. */
export function isShown(shown: Shown): boolean {
  return typeof shown === 'boolean' ? shown : companyHas(shown);
}
