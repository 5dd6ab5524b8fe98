import type { AccountRow } from '../amounts/moneyTypes';
import type { SaleDocument } from './saleDocument';

/** How an order under work is sold and paid, as drafts keep it; lists of one hold a single choice. */
export interface DraftTerms {
  /** Invoice wanted. */
  IE?: boolean;
  /** Sale style. */
  VT?: [number];
  /** Settlement. */
  SI?: [number];
  AL?: AccountRow[];
}

type Terms = Pick<SaleDocument, 'invoice' | 'saleStyle' | 'settlement' | 'accounts'>;

export function draftTerms({ invoice, saleStyle, settlement, accounts }: Terms): DraftTerms {
  return { IE: invoice, VT: [saleStyle], SI: [settlement], AL: accounts };
}

export function fromDraftTerms({ IE, VT, SI, AL }: DraftTerms, order: Terms): Terms {
  return {
    invoice: IE ?? order.invoice,
    saleStyle: VT?.[0] ?? order.saleStyle,
    settlement: SI?.[0] ?? order.settlement,
    accounts: AL ?? order.accounts,
  };
}
