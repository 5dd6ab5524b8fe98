import type { NumberLike } from '@/core/numbers';
import type { GoodsLine } from '@/documents/rules';

/** What lists, details and tickets read of a document that moved stock, whatever made it. */
export interface StockRecord {
  id: number;
  code?: string;
  companyName?: string;
  /** A key of `outboundKinds` or `inboundKinds`. */
  subType?: number;
  status?: number;
  financialStatus?: number;
  /** The customer or supplier. */
  merchantName?: string | null;
  /** The warehouse that the goods leave or enter; of a transfer the one that they enter. */
  warehouseName?: string;
  /** Of a transfer: the warehouse that the goods leave. */
  warehouseName1?: string;
  companyWorker?: string;
  /** Who accepted the goods. */
  companyPicker?: string;
  /** Who moves the goods. */
  exPerson?: string;
  createByName?: string;
  createdTime?: string;
  /** The business date. */
  reservedStr6?: string | null;
  totalNumber?: NumberLike;
  totalAmount?: NumberLike;
  auditor?: string;
  auditTime?: string;
  note?: string | null;
  items?: GoodsLine[];
}

const statuses: Readonly<Record<number, string>> = { 0: '草稿', 3: '待审核', 4: '已审核' };

export const statusName = (status: number | undefined) => statuses[status ?? -1];

/** The day on which the goods moved. */
export const movedOn = ({ reservedStr6, createdTime }: StockRecord) => reservedStr6 || createdTime;
