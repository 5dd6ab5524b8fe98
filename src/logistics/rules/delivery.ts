import { getTypeName } from '@/core/dictionaries';
import { type NumberLike, toFixed } from '@/core/numbers';
import { problemsOf } from '@/core/problem';

/** A business document that can be, or is, on a delivery. It goes back to the service as it came. */
export interface DeliveryDocument {
  code: string;
  merchantName?: string;
  /** The salesman. */
  workerName?: string;
  totalAmount?: number;
  numberStr?: string;
  totalNumber?: number;
  financialStatus?: number;
  type?: number;
  status?: number;
  createdTime?: string;
  /** As typed. */
  weight?: string;
  volume?: string;
  deliveryNote?: string;
}

export interface Deliveryman {
  id: number;
  name: string;
  phone?: string;
}

export interface Delivery {
  workerId?: number;
  workerName?: string;
  phone?: string;
  orderList?: DeliveryDocument[];
}

/** One document of a saved delivery. */
export interface DeliveryItem {
  id: number;
  /** Of the delivery. */
  logisticsCode?: string;
  code?: string;
  merchantName?: string;
  merchantPhone?: string;
  merchantAddress?: string;
  deliverymanName?: string;
  phone?: string;
  warehouseName?: string;
  deliveryStatus?: number;
  outboundTime?: string;
  totalAmount?: number;
  numberStr?: string;
  totalNumber?: number;
  lineName?: string;
  deliveryNote?: string;
  weight?: NumberLike;
  volume?: NumberLike;
  signerName?: string;
  signNote?: string;
  receiveDate?: string;
  note?: string;
}

export const deliveryStates = [
  { id: 1, name: '待确认' },
  { id: 3, name: '已收货' },
  { id: 4, name: '已拒绝' },
];
export const openDelivery = 1;

const settlementStates = [
  { id: 1, name: '待交账' },
  { id: 2, name: '待回单' },
  { id: 3, name: '待结算' },
  { id: 4, name: '已结算' },
];
const documentStates = ['草稿', '待确认', '待出库', '待审核', '已审核', '已分单'].map((name, id) => ({
  id,
  name,
}));
const statement = 202;

export const settlementName = ({ financialStatus }: DeliveryDocument) =>
  getTypeName(settlementStates, financialStatus);
export const documentStateName = ({ type, status }: DeliveryDocument) =>
  type === statement ? '' : getTypeName(documentStates, status);
export const boxesOf = ({ numberStr, totalNumber }: Pick<DeliveryDocument, 'numberStr' | 'totalNumber'>) =>
  numberStr || toFixed(totalNumber);

/** Documents that are on the delivery already keep what was typed for them. */
export function withDocuments(there: readonly DeliveryDocument[], chosen: readonly DeliveryDocument[]) {
  return [...there, ...chosen.filter(({ code }) => !there.some((document) => document.code === code))];
}

const isMeasure = (text: string) => !text || Number.isFinite(Number(text));
/** A minus sign may be the beginning of a number. */
export const mayTypeMeasure = (text: string) => text === '-' || isMeasure(text);

export const isMeasured = ({ weight = '', volume = '' }: DeliveryDocument) =>
  isMeasure(weight) && isMeasure(volume);

/** Those of a document stand under its number. */
export const deliveryProblems = ({ workerId, orderList = [] }: Delivery) =>
  problemsOf(
    [!workerId, 'workerId', '请选择送货人'],
    [orderList.length === 0, 'orderList', '请添加单据'],
    ...orderList.map((document) => [!isMeasured(document), document.code, '请输入数字！'] as const),
  );
