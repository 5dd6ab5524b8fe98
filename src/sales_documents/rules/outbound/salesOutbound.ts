import { equal, type NumberLike, toFixed } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  type CustomerAccount,
  type CustomerTerms,
  canPropose,
  costsItsLines,
  type FundFees,
  fromStoredSale,
  type GoodsLine,
  heldFunds,
  isBooked,
  isUntouched,
  paidAsProposed,
  paidWith,
  payPrepaid,
  promotedAmounts,
  proposedFunds,
  rounded,
  type SaleDocument,
  type SaleTotals,
  type SignedInWorker,
  type StoredSale,
  saleStyles,
  saleSums,
  salesmanDefault,
  type Warehouse,
  type Worker,
  warehouseDefault,
  withHeader,
} from '@/documents/rules';

/** A stored out-bound document as the service returns it. */
export interface SalesOutbound extends Omit<StoredSale, 'saleBusinessItemVoList' | 'businessAccountList'> {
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
export function fromStoredOutbound({ items, ...header }: SalesOutbound): SaleDocument {
  const document = fromStoredSale({ ...header, saleBusinessItemVoList: items }, ({ gift }) =>
    gift === 1 ? 'gifts' : 'sales',
  );
  const { stored, sales } = document;
  if (!stored || sales.length === 0 || isBooked(document)) return document;
  const isRight = costsItsLines(saleSums(document).sales, header.totalAmount);
  return isRight ? document : { ...document, stored: { ...stored, worth: undefined } };
}

/** Whoever keeps a warehouse sells from his car. A continued draft has its warehouse already. */
export function fromOwnWarehouse(
  document: SaleDocument,
  warehouses: readonly Warehouse[],
  workerId: number | undefined,
): SaleDocument {
  const warehouse = warehouseDefault(warehouses, workerId);
  const keepsIt = workerId !== undefined && warehouse?.chargerId === workerId;
  const { header, saleStyle } = document;
  return {
    ...document,
    // A style that was chosen while the warehouses were on their way stands.
    saleStyle: keepsIt && saleStyle === saleStyles.direct ? saleStyles.byCar : saleStyle,
    header: { ...header, warehouseId: header.warehouseId ?? warehouse?.id },
  };
}

/**
 * The document for a customer who was just chosen: his own salesman sells, else the one already set, else the user. While
 * the workers are on their way nobody knows that salesman's department.
 */
export function withCustomersSalesman(
  document: SaleDocument,
  { customer = {} }: CustomerTerms,
  workers: readonly Worker[],
  user: SignedInWorker,
): SaleDocument {
  const { header } = document;
  const other = header.companyWorkerId
    ? { workerId: header.companyWorkerId, realname: header.companyWorker }
    : user;
  const departId = header.departId ?? user.departId;
  const { departmentLocked, ...salesman } = salesmanDefault(customer, workers, { ...other, departId }, false);
  return {
    ...document,
    departmentLocked,
    header: {
      ...header,
      ...salesman,
      departId: salesman.departId ?? (workers.length > 0 ? departId : undefined),
    },
  };
}

/** Out-bound documents count in cents. What an order holds in parts of one stays, and is paid so, until a line changes. */
const digitsOf = (document: SaleDocument) => (isUntouched(document) ? 6 : 2);

const propose = (document: SaleDocument) => proposedFunds(document, digitsOf(document));

function held(document: SaleDocument): FundFees {
  const { fund, fees } = heldFunds(document);
  // Cut, not rounded: fees may not grow beyond their share.
  if (!document.stored || !isUntouched(document)) return { fund, fees: toFixed(fees, 2, true) };
  const before = heldFunds(document.stored);
  return {
    fund: equal(fund, before.fund) ? before.fund : fund,
    fees: equal(fees, before.fees) ? before.fees : fees,
  };
}

function countGoods(document: SaleDocument): SaleDocument {
  const { sales, gifts } = saleSums(document);
  return withHeader(document, rounded({ totalNumber: sales.quantity, addProNumber: gifts.quantity }, 2));
}

/** For users who may not see prices: quantities alone, the money stays as it was stored. */
export const quantityTotals: SaleTotals = { propose, total: countGoods };

/** A stored document once its customer's balances are known. Money that is not shown is paid only for a change made here. */
export function withBalances(
  document: SaleDocument,
  account: CustomerAccount,
  totals: SaleTotals,
): SaleDocument {
  const known = { ...document, account };
  return totals === quantityTotals && !document.paidBefore ? known : payPrepaid(known, totals);
}

/** Promotions take money off, but give nothing here: the gifts are those of the order. */
export const outboundTotals: SaleTotals = {
  propose,
  total: (document, demanded) => {
    const { amounts } = promotedAmounts(document, 'first', 2);
    const summed = withHeader(countGoods(document), amounts);
    return demanded && canPropose(document)
      ? paidAsProposed(summed, { propose })
      : paidWith(summed, held, digitsOf(document));
  },
};
