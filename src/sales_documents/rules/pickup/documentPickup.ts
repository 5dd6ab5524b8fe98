import type { TypeDictionary } from '@/core/dictionaries';
import type { NumberLike } from '@/core/numbers';
import { problemsOf } from '@/core/problem';

/** A document that somebody took out, or a note where the document is not in the system. */
export interface PickupBody {
  businessCode?: string | null;
  businessId?: number | null;
  /** The salesman of the document. */
  workerId?: number | null;
  workerName?: string | null;
  takerId?: number;
  takerName?: string;
  note?: string | null;
}

/** An entry of the register. */
export interface DocumentPickup {
  businessCode?: string;
  customerName?: string;
  workerName?: string;
  takerName?: string;
  note?: string | null;
  createdTime?: string;
  takerTime?: string;
  backTime?: string;
  /** 2 while the document is out. */
  status?: number | string;
}

/** A document that can be taken out. */
export interface PickupDocumentRow {
  id?: number;
  code: string;
  customerName?: string;
  workerId?: number;
  workerName?: string;
  totalNumber?: NumberLike;
  totalAmount?: NumberLike;
  /** After discounts. */
  arrears?: NumberLike;
  settlement?: number;
  saleStyle?: number;
  status?: number;
  financialStatus?: number;
  createdDate?: string;
  note?: string;
}

export const pickupStatuses: TypeDictionary = [
  { id: 2, name: '待发货' },
  { id: 3, name: '待审核' },
  { id: 4, name: '已审核' },
];

export interface Pickup {
  taker?: { id: number; name: string };
  documents: readonly PickupDocumentRow[];
  note: string;
}

export const pickupProblems = ({ taker, documents, note }: Pickup) =>
  problemsOf<keyof Pickup>(
    [!taker, 'taker', '请选择取单人'],
    [documents.length === 0 && !note, 'note', '没有单据时，请填写备注'],
  );

/** An entry for each document with its own note; the typed note counts only where there is none. */
export function pickupBody({ taker, documents, note }: Pickup): PickupBody[] {
  const taken = { takerId: taker?.id, takerName: taker?.name };
  if (documents.length === 0) {
    return [{ businessCode: null, businessId: null, workerId: null, workerName: null, ...taken, note }];
  }
  return documents
    .filter(({ id }) => id)
    .map(({ id, code, workerId, workerName, note: own }) => ({
      businessCode: code,
      businessId: id,
      workerId,
      workerName,
      ...taken,
      note: own || null,
    }));
}
