import { type NumberLike, numberOf } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  fromStoredSale,
  type GoodsLine,
  isBooked,
  type SaleDocument,
  type SaleHeader,
  saleSums,
} from '@/documents/rules';

/** A stored out-bound document as the service returns it. */
export interface StoredOutbound extends SaleHeader {
  id: number;
  code?: string;
  status?: number;
  merchantId: number;
  merchantName: string;
  saleStyle?: number;
  settlement?: number;
  /** 1: an invoice is wanted. */
  invoice?: number;
  createdTime?: string;
  warehouseName?: string;
  paidMoney?: NumberLike;
  businessAccountList?: BusinessAccountEntry[];
  auditor?: string;
  auditTime?: string;
  companyName?: string;
  companyPhone?: string;
  items?: GoodsLine[];
}

const cent = 0.01;

/** The document under work. Its gifts are one list, whoever gave them. */
export function fromStoredOutbound({ items, businessAccountList, ...header }: StoredOutbound): SaleDocument {
  const document = fromStoredSale(
    { ...header, businessAccountList: businessAccountList ?? null, saleBusinessItemVoList: items },
    ({ gift }) => (gift === 1 ? 'gifts' : 'sales'),
  );
  const { stored, sales } = document;
  // Whoever may not see prices changes quantities without their amount: it is worked out anew for the next one who may.
  const apart = Math.abs(saleSums(document).sales.amount - numberOf(header.totalAmount));
  const outdated = stored && sales.length > 0 && !isBooked(document) && apart > cent;
  return outdated ? { ...document, stored: { ...stored, worth: 'outdated' } } : document;
}
