import { equal, type NumberLike } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  fromStoredSale,
  type GoodsLine,
  isBooked,
  type SaleDocument,
  type StoredSale,
  saleSums,
} from '@/documents/rules';

/** A stored out-bound document as the service returns it. */
export interface StoredOutbound extends Omit<StoredSale, 'saleBusinessItemVoList' | 'businessAccountList'> {
  code?: string;
  warehouseName?: string;
  paidMoney?: NumberLike;
  businessAccountList?: BusinessAccountEntry[];
  auditor?: string;
  auditTime?: string;
  companyName?: string;
  companyPhone?: string;
  items?: GoodsLine[];
}

/** The document under work. Its gifts are one list, whoever gave them. */
export function fromStoredOutbound({ items, ...header }: StoredOutbound): SaleDocument {
  const document = fromStoredSale({ ...header, saleBusinessItemVoList: items }, ({ gift }) =>
    gift === 1 ? 'gifts' : 'sales',
  );
  const { stored, sales } = document;
  if (!stored || sales.length === 0 || isBooked(document)) return document;
  // Whoever may not see prices changes quantities without their amount: it is worked out anew for the next one who may.
  const same = equal(saleSums(document).sales.amount, header.totalAmount);
  return same ? document : { ...document, stored: { ...stored, worth: 'outdated' } };
}
