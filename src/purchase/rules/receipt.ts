import { type DocumentStatus, handlerOf, noPrice, type SentLine, stockLineChecks } from '@/documents/rules';
import { idText, type PurchaseBody, type PurchaseLookups, purchaseBody } from './document/purchaseBody';
import type { PurchaseDocument } from './document/purchaseDocument';
import { balanceChecks, paidWrongly, receiptPayment } from './document/purchaseMoney';
import type { SaveRules } from './document/purchaseProblem';
import { purchaseTotals, quantityTotals } from './document/purchaseTotals';
import { sentLines } from './document/sentLines';

const priced: SaveRules = {
  groups: ({ purchases, gifts }) => ({ '采购产品:': [...purchases, ...gifts] }),
  lineChecks: stockLineChecks({ noPrice: noPrice('price') }),
  payable: '应付金额',
  money: (receipt) => [...balanceChecks(receipt, '不能大于'), paidWrongly(receipt, receiptPayment(receipt))],
};

/** Who sees no prices counts the goods. What was paid for them stays until somebody who sees it settles it. */
const unpriced: SaveRules = { ...priced, lineChecks: stockLineChecks(), money: undefined };

export const receiptRules = (seesPrices: boolean): SaveRules => (seesPrices ? priced : unpriced);
export const receiptTotals = (seesPrices: boolean) => (seesPrices ? purchaseTotals : quantityTotals);

export interface SentReceipt extends Omit<PurchaseBody, 'companyWorkerId'> {
  id: number | null;
  status: DocumentStatus<'undelivered' | 'audited'>;
  companyWorkerId: string | null;
  financialStatus?: number;
  exPersonId?: string;
  exPerson?: string;
  /** The day on which the goods came. */
  reservedStr6: string | null;
  businessItemList: SentLine[];
}

export function receiptBody(
  receipt: PurchaseDocument,
  { id, status }: Pick<SentReceipt, 'id' | 'status'>,
  lookups: PurchaseLookups,
): SentReceipt {
  const { purchases, gifts, header } = receipt;
  return {
    ...purchaseBody(receipt, lookups),
    id,
    status,
    companyWorkerId: idText(header.companyWorkerId) ?? null,
    financialStatus: header.financialStatus,
    exPersonId: idText(header.exPersonId),
    exPerson: handlerOf(receipt, lookups),
    reservedStr6: header.reservedStr6 || null,
    businessItemList: sentLines([...purchases, ...gifts], 'lastPrice'),
  };
}
