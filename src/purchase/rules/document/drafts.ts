import type { CustomerAccount, StockLine } from '@/documents/rules';
import type { PurchaseDocument, PurchaseHeader } from './purchaseDocument';
import { withNumberIds } from './storedPurchase';

/** A new purchase document under work as the device keeps it. */
export interface PurchaseDraft {
  B?: PurchaseHeader;
  /** The supplier. */
  MerId?: number;
  /** Bought lines. */
  P1?: StockLine[];
  /** Returned lines; receipts have none. */
  P2?: StockLine[];
  /** Gifts. */
  P3?: StockLine[];
  /** The supplier's balances, of receipts. */
  SA?: CustomerAccount;
}

/** The receiver, the cash accounts and the voucher are not kept. */
function keptOf({ header }: PurchaseDocument): Pick<PurchaseDraft, 'B' | 'MerId'> {
  const { exPersonId, exPerson, reservedStr8, ...B } = header;
  return { B, MerId: header.merchantId ?? 0 };
}

export function orderDraft(order: PurchaseDocument): PurchaseDraft | undefined {
  const { purchases: P1, returns: P2, gifts: P3 } = order;
  return P1.length + P2.length + P3.length > 0 ? { ...keptOf(order), P1, P2, P3 } : undefined;
}

/** The question whether to go on with a kept order; empty ones are not worth it. */
export function offerOrder({ P1 = [], P2 = [], P3 = [] }: PurchaseDraft) {
  if (P1.length + P2.length + P3.length === 0) return undefined;
  return { text: '当期有一个正在进行的订单，是否继续？', ok: '继续订单', cancel: '新增订单' };
}

/** Gifts alone are no receipt. */
export function receiptDraft(receipt: PurchaseDocument): PurchaseDraft | undefined {
  const { purchases: P1, gifts: P3, account: SA } = receipt;
  return P1.length > 0 ? { ...keptOf(receipt), P1, P3, SA } : undefined;
}

export function fromDraft(draft: PurchaseDraft, document: PurchaseDocument): PurchaseDocument {
  const { B = {}, MerId, P1 = [], P2 = [], P3 = [] } = draft;
  const { exPersonId, exPerson, reservedStr8, warehouseId } = document.header;
  const kept = withNumberIds(B);
  const header = {
    ...kept,
    merchantId: MerId || undefined,
    warehouseId: kept.warehouseId ?? warehouseId,
    exPersonId,
    exPerson,
    reservedStr8,
  };
  return {
    ...document,
    header,
    purchases: P1,
    returns: P2,
    gifts: P3,
    account: undefined,
    prepayments: undefined,
    refused: undefined,
  };
}
