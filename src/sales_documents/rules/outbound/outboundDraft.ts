import {
  type CustomerAccount,
  type DraftRest,
  draftRest,
  fromDraftRest,
  type SaleDocument,
  type SaleHeader,
  type SaleLine,
} from '@/documents/rules';

/** The new document under work as the device keeps it. */
export interface SalesOutboundDraft extends DraftRest {
  B?: SaleHeader;
  /** The customer. */
  MerId?: number;
  MerName?: string;
  /** The settlement, as a list of one. */
  settId?: number[];
  /** Sold lines. */
  P1?: SaleLine[];
  /** Gifts. */
  P3?: SaleLine[];
  /** The customer's account as it was; asked for anew when the document goes on. */
  CA?: CustomerAccount;
}

/** Without sold goods there is nothing to keep. */
export function outboundDraft(document: SaleDocument): SalesOutboundDraft | undefined {
  const { header, customerId, settlement, sales, gifts, account } = document;
  if (sales.length === 0) return undefined;
  const customer = { MerId: customerId, MerName: header.merchantName };
  const lines = { P1: sales, P3: gifts };
  return { B: header, ...customer, settId: [settlement], ...lines, CA: account, ...draftRest(document) };
}

export const isWorthContinuing = ({ B, P1 }: SalesOutboundDraft) =>
  (P1?.length ?? 0) > 0 || Object.keys(B ?? {}).length > 0;

export function fromOutboundDraft(draft: SalesOutboundDraft, document: SaleDocument): SaleDocument {
  const { B = {}, MerId = 0, MerName, settId, P1 = [], P3 = [] } = draft;
  return {
    ...document,
    ...fromDraftRest(draft),
    header: { ...B, merchantName: MerName ?? B.merchantName },
    customerId: MerId,
    settlement: settId?.[0] ?? document.settlement,
    sales: P1,
    gifts: P3,
    account: undefined,
    promotions: undefined,
  };
}
