import { cgjsfsTP, getTypeName, jsTP, returnStyleTP, saleStyleTP } from '@/core/dictionaries';
import { type NumberLike, toFixed } from '@/core/numbers';

/** A document that waits for audit: what all kinds have. The rest is read by the names in `cells`. */
export interface AuditRow {
  id: number;
  code?: string;
  /** The sales out-bound document of a row of that kind. */
  outboundId?: number;
}

export interface AuditCell {
  label: string;
  field: string;
  /** Takes a line of its own. */
  full?: true;
  /** `main`: the document's amount, what the auditor looks for first. `quiet`: times and numbers. */
  weight?: 'main' | 'quiet';
  show?: (value: NumberLike) => number | string;
}

export interface PendingAuditKind {
  label: string;
  group: string;
  /** The member of the counts reply. */
  count: string;
  path:
    | '/inventory/outbound/sale/list'
    | '/business/sale/back/list'
    | '/purchase/return/goods/list'
    | '/payment/list';
  search: 'criteria' | 'condition';
  /** Sent with every request of the list. */
  filter: { status: number | readonly number[]; type?: number };
  opens: '修改销售出库单' | '修改销售退货单' | '修改采购退货单' | '新增收款' | '新增付款';
  idOf: (row: AuditRow) => number;
  cells: readonly AuditCell[];
}

export function cellValue(row: AuditRow, { field, show }: AuditCell): NumberLike {
  const value = (row as AuditRow & Record<string, NumberLike>)[field];
  return show ? show(value) : value;
}

const named =
  (names: Record<number, string>, other = '') =>
  (value: NumberLike) =>
    names[Number(value)] ?? other;
const amount = (value: NumberLike) => toFixed(value);

const returnWay = (style: NumberLike) => getTypeName(returnStyleTP, style);
const refundWay = named({ 1: '退款', 2: '资金上帐', 3: '费用上账' });

const ownId = ({ id }: AuditRow) => id;

const saleCells: readonly AuditCell[] = [
  { label: '客户名称', field: 'merchantName', full: true },
  { label: '单据时间', field: 'createdTime', weight: 'quiet' },
  { label: '单号', field: 'code', weight: 'quiet' },
  { label: '业务员', field: 'companyWorker' },
  { label: '数量', field: 'totalNumber' },
  { label: '金额', field: 'totalAmount', weight: 'main', show: amount },
];

const outbound: PendingAuditKind = {
  label: '销售出库单',
  group: '销货待审',
  count: 'saleOutNum',
  path: '/inventory/outbound/sale/list',
  search: 'criteria',
  filter: { status: [2, 3], type: 5 },
  opens: '修改销售出库单',
  idOf: ({ outboundId }) => outboundId ?? 0,
  cells: [
    ...saleCells,
    { label: '出库仓库', field: 'warehouseName' },
    { label: '制单人', field: 'createByName' },
    { label: '出库人', field: 'exPerson' },
    { label: '结算方式', field: 'settlement', show: (value) => getTypeName(cgjsfsTP, value) },
    { label: '销售类型', field: 'saleStyle', show: (value) => getTypeName(saleStyleTP, value) },
    { label: '结算状态', field: 'financialStatus', show: (value) => getTypeName(jsTP, value) },
  ],
};

const saleReturn: PendingAuditKind = {
  label: '销货退货单',
  group: '销货待审',
  count: 'saleBackNum',
  path: '/business/sale/back/list',
  search: 'criteria',
  filter: { status: [2, 3] },
  opens: '修改销售退货单',
  idOf: ownId,
  cells: [
    ...saleCells,
    { label: '入库仓库', field: 'warehouseName' },
    { label: '退货方式', field: 'saleStyle', show: returnWay },
    { label: '结算状态', field: 'financialStatus', show: named({ 3: '待结算', 4: '已结算' }) },
    { label: '退货类型', field: 'reservedStr1' },
    { label: '结算方式', field: 'settlement', show: refundWay },
  ],
};

const purchaseReturn: PendingAuditKind = {
  label: '购货退货单',
  group: '购货待审',
  count: 'purchaseInNum',
  path: '/purchase/return/goods/list',
  search: 'condition',
  filter: { status: [2, 3] },
  opens: '修改采购退货单',
  idOf: ownId,
  cells: [
    { label: '单号', field: 'code', weight: 'quiet' },
    { label: '供货商', field: 'merchantName' },
    { label: '采购员', field: 'companyWorker' },
    { label: '出库仓库', field: 'warehouseName' },
    { label: '数量', field: 'totalNumber' },
    { label: '退货金额', field: 'totalAmount', weight: 'main', show: amount },
    { label: '单据时间', field: 'createdTime', weight: 'quiet' },
    { label: '退货方式', field: 'saleStyle', show: returnWay },
    { label: '退款类型', field: 'settlement', show: refundWay },
    { label: '退货类型', field: 'reservedStr1' },
    { label: '结算状态', field: 'financialStatus', show: named({ 2: '待对账', 3: '已结算' }, '待结算') },
  ],
};

const money = { group: '资金待审', path: '/payment/list', search: 'condition', idOf: ownId } as const;
const moneyCells: readonly AuditCell[] = [
  { label: '客户', field: 'partnerName' },
  { label: '单号', field: 'code', weight: 'quiet' },
  { label: '金额', field: 'paidMoney', weight: 'main' },
  { label: '单据时间', field: 'createdTime', weight: 'quiet' },
  { label: '收款人', field: 'workerName' },
];

export const auditKinds: readonly [PendingAuditKind, ...PendingAuditKind[]] = [
  outbound,
  saleReturn,
  purchaseReturn,
  {
    ...money,
    label: '收款',
    count: 'paymentInNum',
    filter: { status: 1, type: 0 },
    opens: '新增收款',
    cells: moneyCells,
  },
  {
    ...money,
    label: '付款',
    count: 'paymentOutNum',
    filter: { status: 1, type: 1 },
    opens: '新增付款',
    cells: moneyCells,
  },
];
