import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  type DocumentStatus,
  handlerOf,
  type SaleBody,
  type SaleCompany,
  type SaleDocument,
  type SaleLookups,
  saleBody,
  sentAccounts,
  sentAmount,
  takesCash,
  takesDiscount,
  toWireLines,
  unsentFields,
  type WireLine,
} from '@/documents/rules';

type SavedStatus = DocumentStatus<'undelivered' | 'audited'>;

/** An out-bound document as sent. */
export interface SentOutbound extends SaleBody {
  /** Null for a new one. */
  id: number | null;
  exPersonId?: number;
  exPerson?: string;
  /** The day on which the goods leave: yyyy-MM-dd. */
  reservedStr6: string | null;
  subCost?: NumberLike;
  /** Sold goods and gifts together. */
  totalNumber: number;
  businessAccountList: BusinessAccountEntry[] | null;
  saleBusinessItemVoList: WireLine[];
}

const unsent = [...unsentFields, 'afterSale', 'notes'];

export function outboundBody(
  document: SaleDocument,
  lookups: SaleLookups,
  { saleDepartment }: Pick<SaleCompany, 'saleDepartment'>,
  status: SavedStatus,
): SentOutbound {
  const { header, sales, gifts } = document;
  return {
    ...saleBody(document, lookups, { status, withDepartment: saleDepartment }),
    id: header.id ?? null,
    exPersonId: header.exPersonId,
    exPerson: handlerOf(document, lookups),
    reservedStr6: header.reservedStr6 || null,
    subCost: takesDiscount(document) ? sentAmount(header.subCost) : 0,
    totalNumber: toFixed(numberOf(header.totalNumber) + numberOf(header.addProNumber), 6),
    businessAccountList: takesCash(document) ? sentAccounts(document, lookups) : null,
    saleBusinessItemVoList: toWireLines([...sales, ...gifts], unsent),
  };
}
