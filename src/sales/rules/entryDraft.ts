import type { GoodsLine, SaleDocument, SaleHeader } from '@/documents/rules';
import { type DraftTerms, draftTerms, fromDraftTerms } from './draftTerms';

/** The order under work as the device keeps it. */
export interface SalesOrderDraft extends DraftTerms {
  B: SaleHeader;
  /** The customer. */
  MerId: number;
  /** Sold lines. */
  P1?: GoodsLine[];
  /** Returned lines. */
  P2?: GoodsLine[];
  /** Gifts added by hand. */
  P3?: GoodsLine[];
  /** Gifts of promotions. */
  P33?: GoodsLine[];
  /** The worker who ships the goods. */
  EP?: number;
}

export function entryDraft(order: SaleDocument): SalesOrderDraft {
  const { header, customerId, exPersonId, sales, returns, gifts, promotionGifts } = order;
  const lines = { P1: sales, P2: returns, P3: gifts, P33: promotionGifts };
  return { B: header, MerId: customerId, EP: exPersonId, ...lines, ...draftTerms(order) };
}

/** Gifts of promotions come and go by themselves: alone they are no work to keep. */
export function worthKeeping({ sales, returns, gifts }: Pick<SaleDocument, 'sales' | 'returns' | 'gifts'>) {
  return sales.length + returns.length + gifts.length > 0;
}

export function fromEntryDraft(draft: SalesOrderDraft, order: SaleDocument): SaleDocument {
  const { B = {}, MerId = 0, P1 = [], P2 = [], P3 = [], P33 = [] } = draft;
  const lines = { sales: P1, returns: P2, gifts: P3, promotionGifts: P33 };
  const terms = fromDraftTerms(draft, order);
  const sameCustomer = MerId === order.customerId;
  return {
    ...order,
    ...lines,
    ...terms,
    header: B,
    customerId: MerId,
    exPersonId: draft.EP ?? order.exPersonId,
    account: sameCustomer ? order.account : {},
    promotions: sameCustomer ? order.promotions : [],
  };
}
