import type { NumberLike } from '@/core/numbers';

/** The list holds both: what went out to customers, and what came back. */
export const rowType = { saleReturn: 4, outbound: 5 } as const;

export interface SalesOutboundListRow {
  id: number;
  /** One of `rowType`. */
  type?: number;
  code?: string;
  merchantName?: string;
  createdTime?: string;
  totalNumber?: NumberLike;
  totalAmount?: NumberLike;
  warehouseName?: string;
  companyWorker?: string;
  financialStatus?: number;
  status?: number;
  /** Of a return: how it came back. */
  saleStyle?: number;
  settlement?: number;
  /** Of a return: its reason. */
  reservedStr1?: string;
  exPerson?: string;
  createByName?: string;
  auditor?: string;
  /** When the goods went out or came back. */
  reservedStr6?: string;
  /** 5: the paper copy has not been handed back. */
  takeStatus?: number;
  note?: string;
  /** Of an out-bound document its own id; a sales order on its way may still lack one. */
  outboundId?: number;
}

/** The list's codes may come as text. */
export const isReturn = ({ type }: SalesOutboundListRow) => Number(type) === rowType.saleReturn;
