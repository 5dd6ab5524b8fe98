import type { NewSalesOrder } from '@/documents/rules';
import type { Row } from '../schema/rows';

export interface StoredDocument {
  header: Row<'business'>;
  lines: Row<'business_item'>[];
  accounts: Row<'business_account'>[];
}

const lineFields = [
  ...(['promotionId', 'promotionType', 'orientId', 'orientType', 'orientNumber', 'orientMoney'] as const),
  ...([
    'goodsId',
    'platGoodsId',
    'goodsName',
    'barcode',
    'code',
    'brandName',
    'unit',
    'norms',
    'packNorms',
  ] as const),
  ...(['price', 'produceDate', 'batch', 'days', 'note', 'basicNumber', 'numberStr', 'gift'] as const),
] as const;
const saleLineFields = [...lineFields, 'basicUnit', 'reservedNumber5', 'number'] as const;

/** Empty is null, 0 or "": so the service has it. */
function uploadLine(line: Row<'business_item'>, fields: readonly (keyof Row<'business_item'>)[]) {
  return {
    id: null,
    businessId: null,
    ...Object.fromEntries(fields.map((field) => [field, line[field] || null])),
  };
}

/** A stored sales order as the service takes it. */
export function saleUpload({ header, lines, accounts }: StoredDocument) {
  const prepaid = header.settlement === 1;
  const paidMoney = accounts.reduce((sum, { money }) => sum + (money ?? 0), 0);
  const body = {
    id: null,
    businessAccountList: prepaid
      ? null
      : accounts.map(({ money, accountId, accountName }) => ({ money, accountId, accountName })),
    companyWorkerId: header.companyWorkerId || null,
    fees: header.fees || 0,
    fund: header.fund || 0,
    fullCutAmount: header.fullCutAmount || 0,
    orientMoney: header.orientMoney || 0,
    paidMoney,
    invoice: header.invoice,
    itemVoList: lines.map((line) => uploadLine(line, saleLineFields)),
    exPersonId: header.exPersonId,
    exPerson: header.exPerson,
    tempSave: false,
    status: 2,
    merchantAddress: header.merchantAddress || null,
    merchantPhone: header.merchantPhone || null,
    merchantWorker: header.merchantWorker || null,
    note: header.note || null,
    merchantId: header.merchantId,
    merchantName: header.merchantName,
    reservedStr1: (header.invoice && header.reservedStr1) || null,
    reservedStr2: (header.invoice && header.reservedStr2) || null,
    saleStyle: header.saleStyle,
    settlement: header.settlement,
    subCost: prepaid ? 0 : header.subCost,
    totalAmount: header.totalAmount || null,
    totalNumber: header.totalNumber || null,
    warehouseId: header.warehouseId,
    warehouseName: header.warehouseName,
    withSendGoods: false,
    ...(header.departId && { departId: header.departId, departName: header.departName }),
  };
  // The columns of the database know no more than that a value may be missing.
  return body as unknown as NewSalesOrder;
}
