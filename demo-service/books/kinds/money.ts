import { numberOf } from '../../../src/core/numbers';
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

const prepay =
  (partner: 'customer' | 'supplier'): DocumentKind['money'] =>
  (payment) => {
    const goods = rows<{ goodsNumber?: number; number?: number }>(
      payment,
      `${partner === 'customer' ? 'customer' : 'company'}OrientPaymentGoodsList`,
    );
    const left =
      payment.type === 2
        ? sum(goods.map(({ goodsNumber, number }) => goodsNumber ?? number))
        : Number(payment.money ?? sum([Number(payment.payMoney), Number(payment.bonus ?? 0)]));
    return [
      { account: `${partner}Prepaid`, ownerId: payment.id, money: left },
      ...cashOf(payment, partner === 'customer' ? 1 : -1),
    ];
  };

/** Wages (1), social insurance (3) and other expenses (5) lower a worker's account, the rest raises it. */
const staffExpenses = [1, 3, 5];

export const moneyKinds = {
  receipt: { prefix: 'SK', type: 0, posted: [2], money: (document) => settle(document, 'customer') },
  payment: { prefix: 'FK', type: 1, posted: [2], money: (document) => settle(document, 'supplier') },
  salesStatement: { prefix: 'DZ', type: 202, posted: [3, 4], money: reconcile('customer') },
  purchaseStatement: { prefix: 'CGDZ', type: 203, posted: [3, 4], money: reconcile('supplier') },
  /** Oriented payments: a customer's in advance, and ours to a supplier. */
  preReceipt: { prefix: 'YSK', posted: [2, 3, 4], money: prepay('customer') },
  prePayment: { prefix: 'YFK', posted: [2, 3, 4], money: prepay('supplier') },
  /** Booked (3), an expense raises the customer's fees. */
  expense: {
    prefix: 'FY',
    posted: [3],
    money: ({ customerId, costMoney }) => [
      { account: 'customerFees', ownerId: Number(customerId), money: Number(costMoney ?? 0) },
    ],
  },
  staffEntry: {
    prefix: 'YG',
    posted: [0, 4],
    money: ({ type, workerId, money, accountId }) => {
      const amount = Number(money) * (staffExpenses.includes(Number(type)) ? -1 : 1);
      const changes: MoneyChange[] = [{ account: 'staff', ownerId: Number(workerId), money: amount }];
      if (accountId) changes.push({ account: 'cash', ownerId: Number(accountId), money: amount });
      return changes;
    },
  },
} satisfies Record<string, DocumentKind>;
