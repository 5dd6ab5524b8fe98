import type { Row } from '../schema/rows';
import { moneyOf } from './givenDocument';

export interface OfflineDocument {
  header: Row<'business'>;
  lines: Row<'business_item'>[];
  accounts: Row<'business_account'>[];
}

type Header = Row<'business'>;
type Line = Row<'business_item'>;

const lineFields = [
  ...(['promotionId', 'promotionType', 'orientId', 'orientType', 'orientNumber', 'orientMoney'] as const),
  ...(['goodsId', 'platGoodsId', 'goodsName', 'barcode', 'code', 'brandName', 'unit', 'norms'] as const),
  ...([
    'packNorms',
    'price',
    'produceDate',
    'batch',
    'days',
    'note',
    'basicNumber',
    'numberStr',
    'gift',
  ] as const),
] as const;
const soldFields = [...lineFields, 'basicUnit', 'reservedNumber5', 'number'] as const;

/** Empty is null, 0 or "": so the service has it. */
const orNull = <Row, Field extends keyof Row>(row: Row, fields: readonly Field[]) =>
  Object.fromEntries(fields.map((field) => [field, row[field] || null]));

const asStored = (header: Header, ...fields: (keyof Header)[]) =>
  Object.fromEntries(fields.map((field) => [field, header[field]]));

const linesWith = (lines: readonly Line[], fields: readonly (keyof Line)[]) =>
  lines.map((line) => ({
    id: null,
    businessId: null,
    ...orNull(line, fields),
    // Here 0 is no empty value: a change of the order makes its promotions' gifts anew, but keeps those given by hand.
    ...(line.gift === 1 && { giftFrom: line.giftFrom }),
  }));

const entriesOf = ({ accounts }: OfflineDocument) =>
  accounts.map(({ money, accountId, accountName }) => ({ money, accountId, accountName }));

const department = (header: Header) => ({
  ...(header.departId && { departId: header.departId }),
  ...(header.departName && { departName: header.departName }),
});

function saleOrder(document: OfflineDocument) {
  const { header, lines, accounts } = document;
  const prepaid = header.settlement === 1;
  return {
    id: null,
    businessAccountList: prepaid ? null : entriesOf(document),
    ...orNull(header, ['companyWorkerId', 'merchantAddress', 'merchantPhone', 'merchantWorker', 'note']),
    fees: header.fees || 0,
    fund: header.fund || 0,
    fullCutAmount: header.fullCutAmount || 0,
    orientMoney: header.orientMoney || 0,
    paidMoney: moneyOf(accounts),
    itemVoList: linesWith(lines, soldFields),
    ...asStored(header, 'invoice', 'exPersonId', 'exPerson', 'merchantId', 'merchantName', 'saleStyle'),
    tempSave: false,
    status: 2,
    reservedStr1: (header.invoice && header.reservedStr1) || null,
    reservedStr2: (header.invoice && header.reservedStr2) || null,
    subCost: prepaid ? 0 : header.subCost,
    ...orNull(header, ['totalAmount', 'totalNumber']),
    ...asStored(header, 'settlement', 'warehouseId', 'warehouseName'),
    withSendGoods: false,
    ...department(header),
  };
}

function saleReturn(document: OfflineDocument) {
  const { header, lines, accounts } = document;
  return {
    businessAccountList: entriesOf(document),
    ...orNull(header, [
      'companyWorkerId',
      'note',
      'reservedStr1',
      'reservedStr6',
      'totalAmount',
      'totalNumber',
    ]),
    ...asStored(
      header,
      'exPersonId',
      'exPerson',
      'merchantId',
      'merchantName',
      'saleStyle',
      'status',
      'subCost',
    ),
    paidMoney: moneyOf(accounts),
    fees: header.fees || 0,
    fund: header.fund || 0,
    saleBusinessItemVoList: linesWith(lines, soldFields),
    reservedStr2: (header.invoice && header.reservedStr2) || null,
    tempSave: false,
    ...asStored(header, 'warehouseId', 'warehouseName'),
    ...department(header),
  };
}

function purchaseOrder(document: OfflineDocument) {
  const { header, lines, accounts } = document;
  const prepaid = header.settlement === 1;
  return {
    businessAccountList: prepaid ? null : entriesOf(document),
    itemVoList: linesWith(lines, lineFields),
    ...asStored(
      header,
      'companyWorkerId',
      'fees',
      'fund',
      'exPersonId',
      'exPerson',
      'merchantId',
      'merchantName',
    ),
    paidMoney: moneyOf(accounts),
    id: null,
    status: 3,
    ...asStored(header, 'note', 'orientMoney', 'otherFees', 'settlement', 'totalAmount', 'totalNumber'),
    subCost: prepaid ? null : header.subCost,
    ...asStored(header, 'warehouseId', 'warehouseName'),
  };
}

function purchaseReturn(document: OfflineDocument) {
  const { header, lines, accounts } = document;
  return {
    ...asStored(header, 'reservedStr1', 'status', 'companyWorkerId', 'financialStatus', 'fund', 'fees'),
    businessAccountList: entriesOf(document),
    paidMoney: moneyOf(accounts),
    id: null,
    ...asStored(
      header,
      'merchantWorker',
      'merchantPhone',
      'merchantAddress',
      'merchantId',
      'merchantName',
      'note',
    ),
    businessItemList: linesWith(lines, lineFields),
    ...asStored(header, 'exPersonId', 'exPerson', 'saleStyle', 'subCost', 'reservedStr6', 'totalAmount'),
    ...asStored(header, 'warehouseId', 'warehouseName'),
  };
}

/** By the type of the stored document: where it goes, and what the service wants of it. */
export const uploads: Readonly<
  Record<number, { path: string; body: (document: OfflineDocument) => object } | undefined>
> = {
  1: { path: '/app/purchase/save', body: purchaseOrder },
  2: { path: '/purchase/return/goods/save', body: purchaseReturn },
  3: { path: '/app/sale/save', body: saleOrder },
  4: { path: '/business/sale/back/save', body: saleReturn },
};
