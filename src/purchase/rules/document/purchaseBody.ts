import type { NumberLike } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  isPrepaid,
  moneyFigures,
  named,
  type SaleLookups,
  sentAccounts,
  sentAmount,
} from '@/documents/rules';
import type { PurchaseDocument } from './purchaseDocument';

export type PurchaseLookups = Pick<SaleLookups, 'workers' | 'warehouses' | 'cashAccounts'>;

/** What all purchase documents but returns send; ids that are chosen from lists travel as text. */
export interface PurchaseBody {
  merchantId?: number;
  merchantName?: string;
  companyWorkerId?: string;
  warehouseId?: string;
  warehouseName?: string;
  settlement?: string;
  totalAmount: NumberLike;
  totalNumber: NumberLike;
  orientMoney: NumberLike;
  subCost: NumberLike;
  otherFees: NumberLike;
  fund: NumberLike;
  fees: NumberLike;
  paidMoney: number;
  businessAccountList: BusinessAccountEntry[] | null;
  /** The voucher's picture. */
  reservedStr8: string | null;
  note?: string | null;
}

export const idText = (id: number | undefined): string | undefined => (id ? `${id}` : undefined);

export function warehouseOf({ header, stored }: PurchaseDocument, { warehouses }: PurchaseLookups) {
  const { warehouseId: id, warehouseName: name } = stored?.header ?? {};
  return named(warehouses, header.warehouseId, { id, name });
}

export function purchaseBody(document: PurchaseDocument, lookups: PurchaseLookups): PurchaseBody {
  const { header, accounts } = document;
  const cash = sentAccounts(document, lookups);
  return {
    merchantId: header.merchantId,
    merchantName: header.merchantName,
    companyWorkerId: idText(header.companyWorkerId),
    warehouseId: idText(header.warehouseId),
    warehouseName: warehouseOf(document, lookups),
    settlement: idText(header.settlement),
    totalAmount: header.totalAmount,
    totalNumber: header.totalNumber,
    orientMoney: header.orientMoney || 0,
    subCost: sentAmount(header.subCost),
    otherFees: sentAmount(header.otherFees),
    fund: sentAmount(header.fund),
    fees: sentAmount(header.fees),
    paidMoney: moneyFigures({}, accounts).paid,
    businessAccountList: isPrepaid(header) && cash.length === 0 ? null : cash,
    reservedStr8: header.reservedStr8 || null,
    note: header.note,
  };
}
