import type { Choices } from '@/core/choices';
import { getTypeName, returnStyleTP } from '@/core/dictionaries';
import { type NumberLike, toFixed } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  type CustomerTerms,
  emptySale,
  fromOneListSale,
  type GoodsLine,
  isUntouched,
  rounded,
  type SaleDocument,
  type SaleHeader,
  type SaleLookups,
  type SignedInWorker,
  saleSums,
  salesmanDefault,
  type Worker,
  withCustomerOnly,
  withHeader,
} from '@/documents/rules';

/** A stored sales return. */
export interface SalesReturn extends SaleHeader {
  id?: number;
  code?: string;
  /** A value of `documentStatus`. */
  status?: number;
  saleStyle?: number;
  warehouseName?: string;
  paidMoney?: NumberLike;
  companyName?: string;
  companyPhone?: string;
  createdTime?: string;
  auditor?: string;
  auditTime?: string;
  businessAccountList?: Partial<BusinessAccountEntry>[] | null;
  saleBusinessItemVoList?: GoodsLine[];
}

export const returnReasons = ['临期退货', '过期退货', '破损变质', '其他退货'] as const;

/** What the goods were taken back with where no other style is known. */
export const returnStyleOf = (style: number | undefined) => getTypeName(returnStyleTP, style) || '剪标退货';

export function emptyReturn(): SaleDocument {
  return { ...emptySale(), header: { reservedStr1: returnReasons[0], fund: 0, fees: 0 } };
}

/** Fund, fees and discount stay as they were typed. */
export function returnTotals(document: SaleDocument): SaleDocument {
  const { quantity, amount } = saleSums(document).sales;
  const sums = rounded({ totalNumber: quantity, totalAmount: amount }, 6);
  const stored = isUntouched(document) ? document.stored?.header.totalAmount : undefined;
  return withHeader(document, { ...sums, totalAmount: stored ?? sums.totalAmount });
}

/** A stored return under work. The lines of a copy are new ones. */
export function openedReturn(stored: SalesReturn, copied: boolean): SaleDocument {
  const { saleBusinessItemVoList = [], businessAccountList, ...header } = stored;
  const lines = copied
    ? saleBusinessItemVoList.map((line) => ({ ...line, id: undefined }))
    : saleBusinessItemVoList;
  const opened = fromOneListSale(header, lines, businessAccountList ?? []);
  return withHeader(opened, {
    fund: toFixed(header.fund, 2, true),
    fees: toFixed(header.fees, 2, true),
  });
}

/** The return for another customer: it starts anew in where the goods go, how and why they come back. */
export function forReturningCustomer(
  document: SaleDocument,
  customer: { id: number; name?: string },
  [warehouse]: SaleLookups['warehouses'],
  saleStyle = 1,
): SaleDocument {
  const header = { warehouseId: warehouse?.id, reservedStr1: returnReasons[0] };
  return {
    ...withHeader(withCustomerOnly(document, customer), header),
    account: undefined,
    refused: undefined,
    saleStyle,
  };
}

interface Staff {
  workers: Choices<Worker>;
  user: SignedInWorker;
  /** The other way round: the user, else the customer's salesman. */
  ownFirst?: boolean;
}

/**
 * The customer's salesman takes the goods back, else the user. While the workers are on their way nobody knows that
 * salesman's department.
 */
export function withReturnsSalesman(
  document: SaleDocument,
  { customer = {} }: CustomerTerms,
  { workers, user, ownFirst = false }: Staff,
): SaleDocument {
  const {
    departmentLocked,
    departId = workers.length > 0 ? user.departId : undefined,
    ...salesman
  } = salesmanDefault(customer, workers, user, ownFirst && Boolean(user.workerId));
  return { ...withHeader(document, { ...salesman, departId }), departmentLocked };
}
