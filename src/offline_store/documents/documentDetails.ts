import type { ApiResult } from '@/core/api';
import { without } from '@/core/keys';
import type { GoodsUnit } from '@/core/units';
import { answering, refuse, refused, type Worker } from '../answering';
import { getDdwGus } from '../catalogue/getDdwGus';
import { storedUnits } from '../catalogue/goodsUnits';
import type { OfflineDocument } from '../rules/uploadBody';
import type { Row } from '../schema/rows';
import { readDocuments } from './documentStore';

type Header = Partial<Row<'business'>>;
type StoredLine = Omit<Row<'business_item'>, 'promotionType'> & {
  promotionType: number | null;
  gus?: GoodsUnit[];
};
type Line = Partial<StoredLine>;
type Accounts = { businessAccountList: Row<'business_account'>[] };

type OrderDetail = Header & Accounts & { itemVoList: Line[] };
type SaleReturnDetail = Header & Accounts & { saleBusinessItemVoList: Line[] };
type PurchaseReturnDetail = Header & Accounts & { businessItemList: Line[] };

const numbered = (name: string, first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => `${name}${first + index}`);

const empty = (...fields: string[]) => Object.fromEntries(fields.map((field) => [field, null]));

/** The lines with the units of their goods: a customer's with his prices, a supplier's without any. */
async function withUnits(
  { companyId }: Worker,
  { header, lines }: OfflineDocument,
  priced: boolean,
): Promise<StoredLine[]> {
  const goodsIdList = [...new Set(lines.map(({ goodsId }) => goodsId ?? 0))];
  const customerId = header.merchantId ?? 0;
  const units = priced
    ? await getDdwGus({ companyId, customerId, goodsIdList })
    : Object.fromEntries(await storedUnits(companyId, goodsIdList));
  return lines.map((line) => ({
    ...line,
    // Its column is text, and screens compare numbers.
    promotionType: line.promotionType ? Number(line.promotionType) : null,
    gus: units[line.goodsId ?? 0],
  }));
}

const money = [
  'totalAmount',
  'subCost',
  'orientMoney',
  'fullCutAmount',
  'otherFees',
  'fund',
  'fees',
  'paidMoney',
];

const notOfOrders = [
  'createdBy',
  'financialTime',
  'inventoryId',
  'revision',
  'tenantId',
  'updatedBy',
  'updatedTime',
  'warehouseId1',
  'warehouseName1',
  ...numbered('reservedStr', 6, 10),
];
const notOfLines = [
  'combinedId',
  'companyId',
  'createdBy',
  'createdTime',
  'discount',
  'pinyin',
  'pyjc',
  'revision',
  'tenantId',
  'totalId',
  'updatedBy',
  'updatedTime',
  ...numbered('reservedNumber', 1, 3),
  ...numbered('reservedStr', 1, 3),
];
/** What the service tells of a line and the device has no column for. */
export const unstoredOfLines = [
  'baseNumber',
  'brandId',
  'categoryName',
  'isDepartGoods',
  'orientRemainMoney',
  'orientRemainNumber',
  'promotionName',
  'promotionSubType',
  'saleNumber',
] as const;
const unknownOfLines = empty(...unstoredOfLines);

async function orderDetail(
  id: number | undefined,
  kind: 'sale' | 'purchase',
): Promise<ApiResult<OrderDetail>> {
  if (!id) return refused('业务单id为空，未找到业务单！');
  return answering(async (worker) => {
    const [document] = await readDocuments([id]);
    if (!document) return refuse('业务单未找到！');
    const { header, accounts } = document;
    const left = kind === 'sale' ? notOfLines : [...notOfLines, 'basicUnit', 'number'];
    const lines = await withUnits(worker, document, kind === 'sale');
    return {
      ...without(header, notOfOrders),
      ...Object.fromEntries(money.map((field) => [field, header[field as keyof typeof header] || 0])),
      ...empty('tempSave', 'totalDues', 'totalPaid', 'withSendGoods'),
      itemVoList: lines.map((line) => ({ ...without(line, left), ...unknownOfLines })),
      businessAccountList: accounts,
    };
  });
}

/** A stored order for its ticket and for changing it. */
export const getxsdDetail = (id?: number) => orderDetail(id, 'sale');
export const getcgdDetail = (id?: number) => orderDetail(id, 'purchase');

/** A return of the worker's company, or nothing but empty lists. */
async function ownDocument(
  { companyId }: Worker,
  id: number,
  isWanted: (header: Row<'business'>) => boolean,
): Promise<OfflineDocument> {
  const [document] = await readDocuments([id]);
  const found = document?.header.companyId === companyId && isWanted(document.header);
  return found ? document : { header: {} as Row<'business'>, lines: [], accounts: [] };
}

const notOfSaleReturns = [
  'createdBy',
  'financialTime',
  'inventoryId',
  'otherFees',
  'realNumber',
  'revision',
  'tenantId',
  'updatedBy',
  'warehouseId1',
  'warehouseName1',
  ...numbered('reservedStr', 7, 10),
];

export async function getXsthdDetail(id?: number): Promise<ApiResult<SaleReturnDetail>> {
  if (!id) return refused('缺少参数');
  return answering(async (worker) => {
    const document = await ownDocument(
      worker,
      id,
      ({ type, subType }) => type === 4 || (type === 6 && subType === 7),
    );
    return {
      ...without(document.header, notOfSaleReturns),
      ...empty('logisticsSaveVo', 'tempSave', 'withSendGoods'),
      saleBusinessItemVoList: await withUnits(worker, document, true),
      businessAccountList: document.accounts,
    };
  });
}

const notOfPurchaseReturns = [
  'companyAddress',
  'companyId',
  'companyName',
  'companyPicker',
  'createType',
  'customerConfirm',
  'departId',
  'departName',
  'financialTime',
  'fullCutAmount',
  'inventoryId',
  'invitedCode',
  'invoice',
  'merchantOnlineId',
  'orientMoney',
  'otherFees',
  'printTimes',
  'realNumber',
  'revision',
  'subType',
  'tenantId',
  'type',
  'updatedBy',
  'updatedTime',
  'warehouseId1',
  'warehouseName1',
  ...numbered('reservedNumber', 1, 4),
  ...numbered('reservedStr', 2, 4),
  ...numbered('reservedStr', 7, 10),
];

export async function getCgthdDetail(id?: number): Promise<ApiResult<PurchaseReturnDetail>> {
  if (!id) return refused('缺少参数');
  return answering(async (worker) => {
    const document = await ownDocument(worker, id, () => true);
    return {
      ...without(document.header, notOfPurchaseReturns),
      ...empty('logistics', 'tempSave', 'withSendGoods'),
      businessItemList: await withUnits(worker, document, false),
      businessAccountList: document.accounts,
    };
  });
}
