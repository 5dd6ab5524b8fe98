import {
  type DraftTerms,
  draftTerms,
  emptySale,
  fromDraftTerms,
  type SaleDocument,
  type SaleHeader,
  type SaleLine,
  type StoredState,
} from '@/documents/rules';

/** The changes to a stored order as the device keeps them. */
export interface SalesOrderEditDraft extends DraftTerms {
  /** The order as it was loaded. */
  C?: StoredState;
  P1?: SaleLine[];
  /** Returned lines, where the order has some. */
  P2?: SaleLine[];
  P3?: SaleLine[];
  P33?: SaleLine[];
  B?: SaleHeader;
  MI: number;
  MN?: string;
}

export function editDraft(order: SaleDocument): SalesOrderEditDraft {
  return {
    C: order.stored,
    P1: order.sales,
    P2: order.returns,
    P3: order.gifts,
    P33: order.promotionGifts,
    B: order.header,
    MI: order.customerId,
    MN: order.header.merchantName,
    ...draftTerms(order),
  };
}

export function fromEditDraft(draft: SalesOrderEditDraft): SaleDocument {
  const { C, P1 = [], P2 = [], P3 = [], P33 = [], B = {}, MI, MN } = draft;
  const order = emptySale();
  return {
    ...order,
    ...fromDraftTerms(draft, order),
    stored: C,
    sales: P1,
    returns: P2,
    gifts: P3,
    promotionGifts: P33,
    header: { ...B, merchantName: MN },
    customerId: MI,
  };
}
