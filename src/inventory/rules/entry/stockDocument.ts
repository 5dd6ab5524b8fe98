import { toFixed } from '@/core/numbers';
import type { GoodsLine, StockLine } from '@/documents/rules';
import type { StockRecord } from '../stockRecords';

/** A sales document that the lines of a transfer were copied from. */
interface CopiedSale {
  businessCode?: string;
  businessId?: number;
}

/** What transfers, out-bound and in-bound documents hold beside their lines. */
export interface StockHeader extends Partial<Omit<StockRecord, 'id' | 'items'>> {
  /** The warehouse that the goods leave or enter; of transfers the one that they enter. */
  warehouseId?: number;
  /** Of transfers: the warehouse that the goods leave. */
  warehouseId1?: number;
  /** Who moves the goods. */
  exPersonId?: number;
  /** Of in-bound documents: the buyer. */
  companyWorkerId?: number;
  /** The sub-type as the user picked it; a new document may have one before that. */
  outboundType?: number;
  /** The customer or supplier. */
  merchantId?: number | null;
  /** '1' when the lines were copied from sales documents. */
  reservedStr9?: string;
  cbList?: CopiedSale[];
}

/** A document as the service has it. */
export interface StoredStock extends StockHeader {
  id: number;
  items?: GoodsLine[];
}

export interface StockDocument {
  header: StockHeader;
  items: StockLine[];
  totals: { quantity: number; amount: number };
}

const sum = (values: readonly number[]) => toFixed(values.reduce((total, value) => total + value, 0));

/** Moved goods are worth what they cost. */
export function stockTotals(document: StockDocument): StockDocument {
  const counts = document.items.map(({ basicNumber }) => toFixed(basicNumber));
  const costs = document.items.map(({ arrivePrice }, index) => toFixed(arrivePrice) * (counts[index] ?? 0));
  return { ...document, totals: { quantity: sum(counts), amount: sum(costs) } };
}
