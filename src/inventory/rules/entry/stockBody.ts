import type { StockLine } from '@/documents/rules';
import type { StockDocument, StockHeader } from './stockDocument';

/** A line as transfers send it: the service gets these fields only, and null or 0 for what is empty. */
function sentLine(line: StockLine) {
  return {
    numberStr: line.numberStr || 0,
    basicNumber: line.basicNumber || 0,
    basicUnit: line.unit || null,
    batch: line.batch || null,
    code: line.code || null,
    goodsId: line.goodsId || null,
    goodsName: line.goodsName || null,
    note: line.note || null,
    norms: line.norms || null,
    packNorms: line.packNorms || null,
    barcode: line.barcode,
    days: line.days,
    price: line.price || 0,
    produceDate: line.produceDate || null,
    unit: line.unit,
  };
}

function sharedFields({ header, totals }: StockDocument, id: number) {
  const { warehouseId, warehouseName, exPersonId, exPerson, note, reservedStr6 } = header;
  return {
    warehouseId,
    warehouseName,
    exPersonId,
    exPerson,
    note,
    reservedStr6: reservedStr6 || null,
    totalNumber: totals.quantity,
    ...(id > 0 && { id }),
  };
}

export function transferBody(document: StockDocument, id: number) {
  const { warehouseId1, warehouseName1, reservedStr9, cbList = [] } = document.header;
  const copied = cbList.map(({ businessCode, businessId }) => ({ businessCode, businessId }));
  return {
    ...sharedFields(document, id),
    warehouseId1,
    warehouseName1,
    ...(reservedStr9 === '1' && { reservedStr9, copyBusinessVos: copied }),
    items: document.items.map(sentLine),
  };
}

/** The documents that may have a customer or a supplier: other out-bound and other in-bound. */
export const hasPartner = ({ subType }: StockHeader) => [5, 10].includes(Number(subType));

/** Of an out-bound (5) or an in-bound document (6). */
export function movementBody(type: 5 | 6, document: StockDocument, id: number) {
  const { header } = document;
  const { subType, companyWorkerId, companyWorker, merchantId, merchantName } = header;
  return {
    ...sharedFields(document, id),
    type,
    subType,
    ...(type === 6 && { companyWorkerId, companyWorker }),
    ...(hasPartner(header) && { merchantId: merchantId || null, merchantName: merchantName || null }),
    items: document.items.map((line) => ({
      ...sentLine(line),
      barcode: line.barcode || null,
      unit: line.unit || null,
      brandName: line.brandName || null,
    })),
  };
}
