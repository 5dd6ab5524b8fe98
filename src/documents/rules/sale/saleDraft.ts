import type { AccountRow } from '../amounts/money';
import type { FundFees } from '../amounts/moneyFigures';
import type { SaleLine } from '../lines/goodsLine';
import type { PaidBefore, SaleDocument, SaleHeader } from './saleDocument';

/** What a document under work waits for and has put aside, as drafts keep it. */
export interface DraftRest {
  /** Goods that wait for the prices of the customer. */
  PR?: readonly number[];
  /** Of a customer whose terms have not come. */
  CW?: SaleDocument['chosenWith'];
  PB?: PaidBefore;
  WF?: FundFees;
  WG?: SaleLine[];
}

type Rest = Pick<SaleDocument, 'repricing' | 'chosenWith' | 'paidBefore' | 'waitingFunds' | 'waitingGifts'>;

export function draftRest(document: SaleDocument): DraftRest {
  const { repricing, account, chosenWith, paidBefore, waitingFunds, waitingGifts } = document;
  const waiting = { WF: waitingFunds, WG: waitingGifts };
  return { PR: repricing, CW: account ? undefined : chosenWith, PB: paidBefore, ...waiting };
}

export function fromDraftRest({ PR, CW, PB, WF, WG }: DraftRest): Rest {
  return { repricing: PR, chosenWith: CW, paidBefore: PB, waitingFunds: WF, waitingGifts: WG };
}

/** How an order under work is sold and paid; lists of one hold a single choice. */
export interface DraftTerms extends DraftRest {
  /** Invoice wanted. */
  IE?: boolean;
  /** Sale style. */
  VT?: [number];
  /** Settlement. */
  SI?: [number];
  AL?: AccountRow[];
}

type Terms = Pick<SaleDocument, 'invoice' | 'saleStyle' | 'settlement' | 'accounts'>;

export function draftTerms(order: SaleDocument): DraftTerms {
  const { invoice, saleStyle, settlement, accounts } = order;
  return { ...draftRest(order), IE: invoice, VT: [saleStyle], SI: [settlement], AL: accounts };
}

export function fromDraftTerms({ IE, VT, SI, AL, ...rest }: DraftTerms, order: Terms): Terms & Rest {
  return {
    ...fromDraftRest(rest),
    invoice: IE ?? order.invoice,
    saleStyle: VT?.[0] ?? order.saleStyle,
    settlement: SI?.[0] ?? order.settlement,
    accounts: AL ?? order.accounts,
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
  // Terms that the draft waits for are asked for again: they decide more than the balances.
  const known = MerId === order.customerId && !terms.chosenWith;
  return {
    ...order,
    ...lines,
    ...terms,
    header: B,
    customerId: MerId,
    account: known ? order.account : undefined,
    promotions: MerId === order.customerId ? order.promotions : undefined,
  };
}
