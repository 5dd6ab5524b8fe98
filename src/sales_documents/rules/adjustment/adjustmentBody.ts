import { type NumberLike, toFixed } from '@/core/numbers';
import { getDdwPrice } from '@/core/units';
import {
  type BusinessAccountEntry,
  type DocumentStatus,
  departmentOf,
  enteredAmount,
  moneyFigures,
  type SaleDocument,
  type SaleLine,
  type SaleLookups,
  sentAccounts,
} from '@/documents/rules';

/** Both prices travel for the line's unit and for a basic one. */
function sentLine(line: SaleLine) {
  const { saleUnit, saleUnitPrice, reservedNumber3, gus } = line;
  return {
    barcode: line.barcode,
    basicNumber: line.basicNumber,
    basicUnit: saleUnit,
    batch: line.batch,
    brandName: line.brandName,
    code: line.code,
    days: line.days,
    goodsId: line.goodsId,
    goodsName: line.goodsName,
    id: line.id,
    norms: line.norms,
    note: line.note,
    numberStr: line.numberStr,
    price: getDdwPrice(saleUnitPrice, saleUnit, gus),
    produceDate: line.produceDate,
    reservedNumber2: getDdwPrice(reservedNumber3, saleUnit, gus),
    unit: line.unit,
    number: line.number,
    reservedNumber5: saleUnitPrice,
    reservedNumber3,
  };
}

export interface SalesAdjustmentBody {
  accountList: BusinessAccountEntry[];
  itemList: ReturnType<typeof sentLine>[];
  paidMoney: number;
  status: DocumentStatus<'unaudited' | 'audited'>;
  companyWorkerId?: number;
  fees?: NumberLike;
  fund?: NumberLike;
  /** Absent for a new adjustment. */
  id?: number;
  merchantId: number;
  note?: string | null;
  subCost?: NumberLike;
  totalAmount: number;
  totalNumber: number;
  departId?: number;
  departName?: string;
}

export function adjustmentBody(
  document: SaleDocument,
  lookups: SaleLookups,
  { status, withDepartment }: { status: SalesAdjustmentBody['status']; withDepartment: boolean },
): SalesAdjustmentBody {
  const { header, accounts, sales } = document;
  return {
    accountList: sentAccounts(document, lookups),
    itemList: sales.filter(({ goodsId }) => goodsId).map(sentLine),
    paidMoney: moneyFigures({}, accounts).paid,
    status,
    companyWorkerId: header.companyWorkerId,
    fees: enteredAmount(header.fees),
    fund: enteredAmount(header.fund),
    id: header.id || undefined,
    merchantId: document.customerId,
    note: header.note,
    subCost: enteredAmount(header.subCost),
    totalAmount: toFixed(header.totalAmount, 4),
    totalNumber: toFixed(header.totalNumber, 4),
    ...(withDepartment && { departId: header.departId, departName: departmentOf(document, lookups) }),
  };
}
