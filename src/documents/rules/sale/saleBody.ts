import { type NumberLike, numberOf } from '@/core/numbers';
import { type BusinessAccountEntry, filledRows } from '../amounts/money';
import { moneyFigures } from '../amounts/moneyFigures';
import type { SaleDocument } from './saleDocument';
import { departmentOf, type SaleLookups, warehouseOf } from './saleHeader';

/** What every kind of sales document sends; each adds its lines and what is its own. */
export interface SaleBody {
  status: number;
  tempSave: false;
  withSendGoods: false;
  merchantId: number;
  merchantName?: string;
  merchantAddress: string | null;
  merchantPhone: string | null;
  merchantWorker: string | null;
  companyWorkerId: number | null;
  warehouseId?: number;
  warehouseName?: string;
  departId?: number;
  departName?: string;
  saleStyle: number | null;
  settlement: number | null;
  /** 1 wanted, 2 not. */
  invoice: 1 | 2;
  reservedStr1: string | null;
  reservedStr2: string | null;
  note: string | null;
  totalAmount: NumberLike;
  fullCutAmount: NumberLike;
  orientMoney: NumberLike;
  fund: NumberLike;
  fees: NumberLike;
  paidMoney: number;
}

/** An amount as typed. A "-" or "." alone is none. */
export function sentAmount(typed: NumberLike): NumberLike {
  return numberOf(typed) ? typed : 0;
}

/** The same of an amount that is left out until it was entered. */
export function enteredAmount(typed: NumberLike): NumberLike {
  return typed === undefined ? undefined : sentAmount(typed);
}

export function sentAccounts(
  { accounts }: Pick<SaleDocument, 'accounts'>,
  { cashAccounts }: Pick<SaleLookups, 'cashAccounts'>,
): BusinessAccountEntry[] {
  return filledRows(accounts).map(({ money, accountId, accountName }) => ({
    money,
    accountId,
    accountName: cashAccounts.find(({ id }) => id === accountId)?.accountName ?? accountName,
  }));
}

export function saleBody(
  document: SaleDocument,
  lookups: SaleLookups,
  { status, withDepartment }: { status: number; withDepartment: boolean },
): SaleBody {
  const { header, invoice } = document;
  return {
    status,
    tempSave: false,
    withSendGoods: false,
    merchantId: document.customerId,
    merchantName: header.merchantName,
    merchantAddress: header.merchantAddress || null,
    merchantPhone: header.merchantPhone || null,
    merchantWorker: header.merchantWorker || null,
    companyWorkerId: header.companyWorkerId || null,
    warehouseId: header.warehouseId,
    warehouseName: warehouseOf(document, lookups),
    ...(withDepartment && {
      departId: header.departId,
      departName: departmentOf(document, lookups),
    }),
    saleStyle: document.saleStyle || null,
    settlement: document.settlement || null,
    invoice: invoice ? 1 : 2,
    reservedStr1: (invoice && header.reservedStr1) || null,
    reservedStr2: (invoice && header.reservedStr2) || null,
    note: header.note || null,
    totalAmount: numberOf(header.totalAmount) ? header.totalAmount : null,
    fullCutAmount: header.fullCutAmount || 0,
    orientMoney: header.orientMoney || 0,
    fund: sentAmount(header.fund),
    fees: sentAmount(header.fees),
    paidMoney: moneyFigures({}, document.accounts).paid,
  };
}
