import { exceeds } from '@/core/numbers';
import {
  fewerThan,
  isPrepaid,
  type LineCheck,
  type LineTest,
  laterThan,
  moneyFigures,
} from '@/documents/rules';
import type { PurchaseDocument } from '../document/purchaseDocument';
import { labelsOf, newOrderPayment } from '../document/purchaseMoney';
import type { SaveRules } from '../document/purchaseProblem';
import { purchaseTotals } from '../document/purchaseTotals';
import { boughtForNothing, newOrderMoney, newOrderRules } from './newOrder';

/** Orders that are paid first have no discount on the device: one that was typed before must not count. */
export function waitingOrderTotals(order: PurchaseDocument): PurchaseDocument {
  const summed = purchaseTotals(order);
  return isPrepaid(order.header) ? { ...summed, header: { ...summed.header, subCost: '0' } } : summed;
}

const writtenDay = /^\d{4}-(0[1-9]|1[0-2])-(0[1-9]|[12]\d|3[01])$/;
const impossibleDay: LineTest = ({ produceDate }) =>
  Boolean(produceDate) && !writtenDay.test(`${produceDate}`);

/** Dates and batches may be missing until the goods come in. */
const lineChecks: readonly LineCheck[] = [
  { fails: fewerThan(0.001), text: '没有填写数量' },
  { fails: boughtForNothing, text: '没有填写价格' },
  { fails: impossibleDay, text: '生产日期格式不正确' },
  { fails: laterThan(0), text: '的生产日期不能大于今天！' },
];

function payment(order: PurchaseDocument): string | false {
  const { header, accounts } = order;
  const { net, paid } = moneyFigures(header, accounts);
  const { accounts: paidOut, fund, fees, total, deduction } = labelsOf(order);
  const due = `${total}${deduction}，不能提交！`;
  if (isPrepaid(order.header)) return newOrderPayment(order) && `${fund}+${fees}不等于${due}`;
  return net > 0 ? newOrderPayment(order) : exceeds(net, paid) && `${paidOut}小于${due}`;
}

/** A new order that is written without a network and waits for its upload. */
export const waitingOrderRules: SaveRules = {
  ...newOrderRules,
  lineChecks,
  money: newOrderMoney(payment),
};
