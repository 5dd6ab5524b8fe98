import {
  type DocumentStatus,
  documentStatus,
  isBooked,
  isPrepaid,
  noPrice,
  type SentLine,
  stockLineChecks,
} from '@/documents/rules';
import { type PurchaseBody, type PurchaseLookups, purchaseBody } from '../document/purchaseBody';
import type { PurchaseDocument } from '../document/purchaseDocument';
import { balanceChecks, paidWrongly, storedOrderPayment } from '../document/purchaseMoney';
import type { SaveRules } from '../document/purchaseProblem';
import { sentLines } from '../document/sentLines';

export const editRules: SaveRules = {
  groups: ({ purchases, returns, gifts }) => ({ '采购商品:': [...purchases, ...returns, ...gifts] }),
  lineChecks: stockLineChecks({ noPrice: noPrice('price') }),
  payable: '应收金额',
  money: (order) => [
    ...(isPrepaid(order.header) ? balanceChecks(order, '不能超出') : []),
    paidWrongly(order, storedOrderPayment(order)),
  ],
  closed: ({ stored }) =>
    stored?.header.status === documentStatus.audited ? '单据是已审核状态，不能保存！' : undefined,
};

/** A stored order as sent: what it leaves out stays as it is. */
export interface ChangedOrder extends PurchaseBody {
  id: number;
  status: DocumentStatus<'undelivered' | 'audited'>;
  financialStatus?: number;
  businessItemList: SentLine[];
}

export function editBody(
  order: PurchaseDocument,
  { id, status }: Pick<ChangedOrder, 'id' | 'status'>,
  lookups: PurchaseLookups,
): ChangedOrder {
  const { purchases, returns, gifts, header, stored } = order;
  const prepaid = isPrepaid(header);
  // Only what is paid first is paid from the supplier's balances; booked money stays where it is.
  const unpaid = prepaid || isBooked(order) ? {} : { fund: 0, fees: 0 };
  return {
    ...purchaseBody(order, lookups),
    ...unpaid,
    id,
    status,
    financialStatus: stored?.header.financialStatus,
    businessItemList: sentLines([...purchases, ...returns, ...gifts], 'lastPurchasePrice', 'id'),
  };
}
