/*
 * Builds what is sent for a sales return: the lines alone, to look for their purchase, or the
 * whole document. Both take the goods from the sales of the document and differ in which fields of
 * a line they leave out. The body joins header, goods and accounts, with names looked up through
 * the lookups; the caller decides on id, status and department.
 */
import { type NumberLike, numberOf } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  type DocumentStatus,
  departmentOf,
  enteredAmount,
  handlerOf,
  moneyFigures,
  type SaleDocument,
  type SaleLookups,
  screenFields,
  sentAccounts,
  sentAmount,
  toWireLines,
  type WireLine,
  warehouseOf,
} from '@/documents/rules';

/** Units, stock and the like of returned goods travel. */
const unsentToCheck = [...screenFields, 'totalPrice'];
/**
 * The check still gets these three fields of a line; the saved return goes without them.
 */
const unsent = [...unsentToCheck, 'notes', 'batchEnable', 'produceEnable'];

/** The goods as the service looks for their purchase. */
export const linesToCheck = ({ sales }: SaleDocument): WireLine[] => toWireLines(sales, unsentToCheck);

export interface SalesReturnBody {
  /** Null for a new return. */
  id: number | null;
  status: DocumentStatus<'draft' | 'audited'>;
  /**
   * The literal type lets no body ask for a temporary save.
   */
  tempSave: false;
  merchantId: number;
  merchantName?: string;
  /**
   * Null where no salesman is set; an id of 0 counts as none.
   */
  companyWorkerId: number | null;
  exPersonId?: number;
  exPerson?: string;
  warehouseId?: number;
  warehouseName?: string;
  /**
   * Both department fields are left out altogether, not sent empty, unless the caller asks for
   * them.
   */
  departId?: number;
  departName?: string;
  saleStyle: number;
  /** Why the goods came back. */
  reservedStr1?: string | null;
  /** The day on which they did. */
  reservedStr6: string | null;
  note?: string | null;
  totalAmount: NumberLike;
  totalNumber: NumberLike;
  subCost?: NumberLike;
  fund: NumberLike;
  fees: NumberLike;
  /**
   * Worked out from the accounts of the document when the body is built, so it does not depend on
   * a paid sum in the header.
   */
  paidMoney: number;
  businessAccountList: BusinessAccountEntry[];
  /**
   * Made from the sales alone; gifts of the document are not added here.
   */
  saleBusinessItemVoList: WireLine[];
}

/**
 * Changes nothing in the document and checks nothing, so problems have to be found before this is
 * called. Amounts pass through helpers because header fields may still hold typed text.
 */
export function returnBody(
  document: SaleDocument,
  lookups: SaleLookups,
  { id, status, withDepartment }: Pick<SalesReturnBody, 'id' | 'status'> & { withDepartment: boolean },
): SalesReturnBody {
  const { header, accounts } = document;
  return {
    id,
    status,
    tempSave: false,
    merchantId: document.customerId,
    merchantName: header.merchantName,
    companyWorkerId: header.companyWorkerId || null,
    exPersonId: header.exPersonId,
    exPerson: handlerOf(document, lookups),
    warehouseId: header.warehouseId,
    warehouseName: warehouseOf(document, lookups),
    ...(withDepartment && { departId: header.departId, departName: departmentOf(document, lookups) }),
    saleStyle: document.saleStyle,
    reservedStr1: header.reservedStr1,
    reservedStr6: header.reservedStr6 || null,
    note: header.note,
    totalAmount: numberOf(header.totalAmount),
    totalNumber: numberOf(header.totalNumber),
    subCost: enteredAmount(header.subCost),
    fund: sentAmount(header.fund),
    fees: sentAmount(header.fees),
    paidMoney: moneyFigures({}, accounts).paid,
    businessAccountList: sentAccounts(document, lookups),
    saleBusinessItemVoList: toWireLines(document.sales, unsent),
  };
}
