import { numberOf } from '../../../src/core/numbers';
import type { SampleCompany } from '../../sample';
import { owedOf } from '../balances';
import { cashOf, sum } from '../bills';
import type { BookDocument, DocumentKind, MoneyChange } from '../types';

interface Settled {
  businessId: number;
  paidMoney?: number;
  busiFund?: number;
  busiFees?: number;
}

interface Reconciled {
  businessId: number;
  fund?: number;
  fees?: number;
}

const rows = <Row>(document: BookDocument, field: string) => (document[field] ?? []) as Row[];

/** Money from a customer or to a supplier settles documents; without any it goes into the partner's fund. */
function settle(document: BookDocument, partner: 'customer' | 'supplier'): MoneyChange[] {
  const ownerId = Number(document.partnerId);
  const cash = cashOf(document, partner === 'customer' ? 1 : -1);
  const items = rows<Settled>(document, 'paymentItemList');
  if (items.length === 0) {
    const money = sum(rows<{ money: number }>(document, 'paymentAccountList').map((row) => row.money));
    return [{ account: `${partner}Fund`, ownerId, money }, ...cash];
  }
  const changes = items.flatMap(({ businessId: settles, paidMoney, busiFund, busiFees }): MoneyChange[] => [
    { account: `${partner}Debt`, ownerId, money: -sum([paidMoney, busiFund, busiFees]), settles },
    { account: `${partner}Fund`, ownerId, money: -numberOf(busiFund), settles },
    { account: `${partner}Fees`, ownerId, money: -numberOf(busiFees), settles },
  ]);
  return [...changes, ...cash];
}

/** A statement takes over what its documents are still owed, so that one receipt settles them all. */
const reconcile =
  (partner: 'customer' | 'supplier'): DocumentKind['money'] =>
  (statement, company) => {
    const ownerId = Number(statement[`${partner}Id`]);
    const about = { ownerId, settles: statement.id };
    const lines = rows<Reconciled>(statement, 'businessList');
    const taken = lines.flatMap(({ businessId, fund, fees }): MoneyChange[] => {
      const owed = owedOf(company, businessId);
      return [
        { account: `${partner}Debt`, ownerId, money: -owed, settles: businessId },
        { ...about, account: `${partner}Debt`, money: owed - sum([fund, fees]) },
        { ...about, account: `${partner}Fund`, money: -numberOf(fund) },
        { ...about, account: `${partner}Fees`, money: -numberOf(fees) },
      ];
    });
    return [...taken, { ...about, account: `${partner}Debt`, money: -numberOf(Number(statement.discount)) }];
  };

/** A customer pays the amount of a promotion's threshold and has its bonus, or its goods, beside. */
function preReceived(payment: BookDocument, { promotions }: SampleCompany): MoneyChange[] {
  const { thresholds = [] } = promotions.find(({ id }) => id === payment.promotionId) ?? {};
  const paid = numberOf(payment.payMoney as number);
  const reached = thresholds.find(({ minValue }) => Math.abs(minValue - paid) < 0.01);
  const money =
    payment.type === 2
      ? sum((reached?.gifts ?? []).map(({ number }) => number))
      : sum([paid, reached?.promotionValue]);
  return [{ account: 'customerPrepaid', ownerId: payment.id, money }, ...cashOf(payment, 1)];
}

/** With a supplier the bonus, or the goods, stand in the payment itself. */
function prePaid(payment: BookDocument): MoneyChange[] {
  const goods = rows<{ goodsNumber?: number }>(payment, 'companyOrientPaymentGoodsList');
  const money =
    payment.type === 2
      ? sum(goods.map(({ goodsNumber }) => goodsNumber))
      : sum([payment.payMoney as number, payment.bonus as number]);
  return [{ account: 'supplierPrepaid', ownerId: payment.id, money }, ...cashOf(payment, -1)];
}

/** Wages (1), social insurance (3) and other expenses (5) lower a worker's account, the rest raises it. */
const staffExpenses = [1, 3, 5];

export const moneyKinds = {
  receipt: { prefix: 'SK', type: 0, posted: [2], money: (document) => settle(document, 'customer') },
  payment: { prefix: 'FK', type: 1, posted: [2], money: (document) => settle(document, 'supplier') },
  salesStatement: { prefix: 'DZ', type: 202, posted: [3, 4], money: reconcile('customer') },
  purchaseStatement: { prefix: 'CGDZ', type: 203, posted: [3, 4], money: reconcile('supplier') },
  /** Oriented payments: a customer's in advance, and ours to a supplier. */
  preReceipt: { prefix: 'YSK', posted: [2], money: preReceived },
  prePayment: { prefix: 'YFK', posted: [4], money: prePaid },
  /** Booked (3), an expense raises the customer's fees. */
  expense: {
    prefix: 'FY',
    posted: [3],
    money: ({ customerId, costMoney }) => [
      { account: 'customerFees', ownerId: Number(customerId), money: Number(costMoney ?? 0) },
    ],
  },
  /** What displays earned, from one of our accounts or into the fund or fees of who shows them. */
  displayPay: {
    prefix: 'CLZF',
    money: ({ account, ownerId, money }) => [{ account, ownerId, money } as MoneyChange],
  },
  staffEntry: {
    prefix: 'YG',
    posted: [0],
    money: ({ type, workerId, money, accountId }) => {
      const amount = Number(money) * (staffExpenses.includes(Number(type)) ? -1 : 1);
      const changes: MoneyChange[] = [{ account: 'staff', ownerId: Number(workerId), money: amount }];
      if (accountId) changes.push({ account: 'cash', ownerId: Number(accountId), money: amount });
      return changes;
    },
  },
} satisfies Record<string, DocumentKind>;
