import { exceeds, numberOf, toFixed } from '@/core/numbers';
import { problemsOf } from '@/core/problem';
import { type DocumentField, type Found, isPrepaid, moneyFigures, moneyLabels } from '@/documents/rules';
import type { PurchaseDocument } from './purchaseDocument';

type Labels = ReturnType<typeof moneyLabels>;

export function labelsOf({ header, accounts, account }: PurchaseDocument): Labels {
  return moneyLabels({ amounts: header, accounts, account });
}

/** A new order pays from the supplier's balances only while something is due; until then what was typed waits. */
export function withDueFunds(order: PurchaseDocument): PurchaseDocument {
  const { header } = order;
  return moneyFigures(header).net > 0 ? order : { ...order, header: { ...header, fund: 0, fees: 0 } };
}

/** Fund and fees stay within what the supplier holds of ours, where the service tells it. */
export function balanceChecks(document: PurchaseDocument, over: '不能大于' | '不能超出'): readonly Found[] {
  const { header, account } = document;
  const { fund, fees, usableFund, usableFees } = labelsOf(document);
  const used = { fund: numberOf(header.fund), fees: numberOf(header.fees) };
  const exceeded = (amount: number, usable: number | undefined) =>
    account !== undefined && amount > 0 && exceeds(amount, usable);
  return problemsOf<DocumentField>(
    [used.fund < 0, 'fund', `${fund}不能小于0!`],
    [used.fees < 0, 'fees', `${fees}不能小于0!`],
    [exceeded(used.fund, account?.leftMoney), 'fund', `${fund}${over}${usableFund}`],
    [exceeded(used.fees, account?.leftCost), 'fees', `${fees}${over}${usableFees}`],
  );
}

/** What pays a document besides cash, and what there is to pay before the discount. */
function paymentOf({ header, accounts }: PurchaseDocument) {
  const { net, paid } = moneyFigures(header, accounts);
  const covered = numberOf(header.fund) + numberOf(header.fees) + numberOf(header.subCost);
  return { net, paid, covered };
}

const above = (a: number, b: number) => exceeds(Math.abs(a), Math.abs(b));
const unequal = (a: number, b: number) => above(a, b) || above(b, a);

/** What is paid first is paid with the fund; any other payment may be wrong in several places. */
export const paidWrongly = ({ header }: PurchaseDocument, text: string | false): Found =>
  text && { field: isPrepaid(header) ? 'fund' : undefined, text };

/** A new order that returns make worth nothing must not pay back more than it is worth. */
export function newOrderPayment(document: PurchaseDocument): string | false {
  const { accounts, fund, fees, total, deduction, discount } = labelsOf(document);
  const { net, paid, covered } = paymentOf(document);
  const due = `${total}${deduction}${discount}，不能提交！`;
  if (isPrepaid(document.header)) return net > 0 && unequal(covered, net) && `${fund}+${fees}不等于${due}`;
  if (net > 0) return above(paid + covered, net) && `${accounts}+${fund}+${fees}大于${due}`;
  return exceeds(net, paid) && `${accounts}小于${total}${deduction}，不能提交！`;
}

/** A stored order takes fund and fees only when it is paid first. */
export function storedOrderPayment(document: PurchaseDocument): string | false {
  const { fund, fees, total, cut, deduction, discount } = labelsOf(document);
  const { net, paid, covered } = paymentOf(document);
  const due = `${fund}${fees}不等于${total}${cut}${deduction}${discount}，不能提交！`;
  if (isPrepaid(document.header)) return unequal(covered, net) && due;
  const { totalAmount, orientMoney, fullCutAmount, subCost } = document.header;
  const owed = toFixed(totalAmount) - toFixed(orientMoney) - toFixed(fullCutAmount);
  return above(toFixed(paid) + toFixed(subCost), owed) && `付款总额(${toFixed(paid)})${due}`;
}

export function receiptPayment(document: PurchaseDocument): string | false {
  const { accounts, fund, fees, total, cut, deduction, discount } = labelsOf(document);
  const { net, paid, covered } = paymentOf(document);
  const due = `${fund}+${fees}不等于${total}${cut}${deduction}${discount}，不能提交！`;
  return isPrepaid(document.header)
    ? unequal(covered, net) && due
    : above(paid + covered, net) && `${accounts}+${due}`;
}
