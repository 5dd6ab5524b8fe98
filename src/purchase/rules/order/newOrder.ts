import { handlerOf, type SentLine, type StockLine, stockLineChecks } from '@/documents/rules';
import {
  idText,
  type PurchaseBody,
  type PurchaseLookups,
  purchaseBody,
  warehouseOf,
} from '../document/purchaseBody';
import type { PurchaseDocument } from '../document/purchaseDocument';
import { balanceChecks, newOrderPayment, paidWrongly, withDueFunds } from '../document/purchaseMoney';
import type { SaveRules } from '../document/purchaseProblem';
import { sentLines } from '../document/sentLines';

/** What goes back and what is given may come without a price. */
export const boughtForNothing = ({ gift, price }: Pick<StockLine, 'gift' | 'price'>) =>
  !gift && !(Number(price) > 0);

/** What a new order must hold besides its goods; `payment` says whether it is paid as it should be. */
export const newOrderMoney =
  (payment: (order: PurchaseDocument) => string | false): SaveRules['money'] =>
  (order, lookups) => [
    !order.header.merchantId && '请选择供货商!',
    !order.header.companyWorkerId && { field: 'companyWorkerId', text: '请先选择采购员!' },
    ...balanceChecks(withDueFunds(order), '不能大于'),
    !order.header.settlement && { field: 'settlement', text: '请先选择结算方式!' },
    paidWrongly(order, payment(order)),
    !warehouseOf(order, lookups) && { field: 'warehouseId', text: '仓库不正确或者没有选择仓库' },
  ];

export const newOrderRules: SaveRules = {
  groups: ({ purchases, returns, gifts }) => ({
    '采购商品:': purchases,
    '退货商品:': returns,
    '赠送商品:': gifts,
  }),
  lineChecks: stockLineChecks({ noPrice: boughtForNothing }),
  payable: '应付金额',
  money: newOrderMoney(newOrderPayment),
};

/** A new order as sent. */
export interface NewPurchaseOrder extends PurchaseBody {
  id: null;
  status: 3;
  exPersonId?: string;
  exPerson?: string;
  itemVoList: SentLine[];
}

export function newOrderBody(order: PurchaseDocument, lookups: PurchaseLookups): NewPurchaseOrder {
  const { purchases, returns, gifts, header } = order;
  return {
    ...purchaseBody(withDueFunds(order), lookups),
    id: null,
    status: 3,
    exPersonId: idText(header.exPersonId),
    exPerson: handlerOf(order, lookups),
    itemVoList: sentLines(
      [...purchases, ...returns, ...gifts],
      'remainNumber',
      'supplierName',
      'supplierId',
      'number',
    ),
  };
}
