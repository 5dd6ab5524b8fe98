import {
  type DraftTerms,
  draftTerms,
  emptySale,
  fromDraftTerms,
  type LoadedSale,
  type SaleDocument,
  type SaleHeader,
  type SaleLine,
} from '@/documents/rules';

/** The changes to a stored order as the device keeps them. */
export interface SalesOrderEditDraft extends DraftTerms {
  /** The order as it was loaded. */
  C?: SaleHeader;
  P1?: SaleLine[];
  /** Returned lines, where the order has some. */
  P2?: SaleLine[];
  P3?: SaleLine[];
  P33?: SaleLine[];
  B?: SaleHeader;
  MI: number;
  MN?: string;
}

export function editDraft(loaded: SaleHeader, order: SaleDocument): SalesOrderEditDraft {
  return {
    C: loaded,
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

export function fromEditDraft(draft: SalesOrderEditDraft): LoadedSale {
  const { C = {}, P1 = [], P2 = [], P3 = [], P33 = [], B = {}, MI, MN } = draft;
  const order = emptySale();
  return {
    loaded: C,
    document: {
      ...order,
      ...fromDraftTerms(draft, order),
      sales: P1,
      returns: P2,
      gifts: P3,
      promotionGifts: P33,
      header: { ...B, merchantName: MN },
      customerId: MI,
    },
  };
}
