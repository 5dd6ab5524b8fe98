import type { AccountRow } from '../amounts/money';
import type { SaleLine } from '../lines/goodsLine';
import type { SaleDocument, SaleHeader } from './saleDocument';

/** How an order under work is sold and paid, as drafts keep it; lists of one hold a single choice. */
export interface DraftTerms {
  /** Invoice wanted. */
  IE?: boolean;
  /** Sale style. */
  VT?: [number];
  /** Settlement. */
  SI?: [number];
  AL?: AccountRow[];
  /** Goods that wait for the prices of the customer. */
  PR?: readonly number[];
}

type Terms = Pick<SaleDocument, 'invoice' | 'saleStyle' | 'settlement' | 'accounts' | 'repricing'>;

export function draftTerms({ invoice, saleStyle, settlement, accounts, repricing }: Terms): DraftTerms {
  return { IE: invoice, VT: [saleStyle], SI: [settlement], AL: accounts, PR: repricing };
}

export function fromDraftTerms({ IE, VT, SI, AL, PR }: DraftTerms, order: Terms): Terms {
  return {
    invoice: IE ?? order.invoice,
    saleStyle: VT?.[0] ?? order.saleStyle,
    settlement: SI?.[0] ?? order.settlement,
    accounts: AL ?? order.accounts,
    repricing: PR,
  };
}

/** The order under work as the device keeps it. */
export interface NewOrderDraft extends DraftTerms {
  B: SaleHeader;
  /** The customer. */
  MerId: number;
  /** Sold lines. */
  P1?: SaleLine[];
  /** Returned lines. */
  P2?: SaleLine[];
  /** Gifts added by hand. */
  P3?: SaleLine[];
  /** Gifts of promotions. */
  P33?: SaleLine[];
}

export function newOrderDraft(order: SaleDocument): NewOrderDraft {
  const { header, customerId, sales, returns, gifts, promotionGifts } = order;
  const lines = { P1: sales, P2: returns, P3: gifts, P33: promotionGifts };
  return { B: header, MerId: customerId, ...lines, ...draftTerms(order) };
}

/** Gifts of promotions come and go by themselves: alone they are no work to keep. */
export function worthKeeping({ sales, returns, gifts }: Pick<SaleDocument, 'sales' | 'returns' | 'gifts'>) {
  return sales.length + returns.length + gifts.length > 0;
}

export function fromNewOrderDraft(draft: NewOrderDraft, order: SaleDocument): SaleDocument {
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
    account: sameCustomer ? order.account : undefined,
    promotions: sameCustomer ? order.promotions : undefined,
  };
}
