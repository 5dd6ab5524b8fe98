import { type NumberLike, numberOf, toFixed } from '../../src/core/numbers';
import type { BookDocument, BusinessAccount, DocumentKind, MoneyChange } from './types';

/** Without the noise of binary fractions. */
export const sum = (values: readonly NumberLike[]) =>
  toFixed(
    values.reduce<number>((total, value) => total + numberOf(value), 0),
    6,
  );

/** What a document asks for before anything is paid on it. */
export function billedBy({ totalAmount, fullCutAmount, orientMoney, subCost }: BookDocument): number {
  return sum([totalAmount, -numberOf(fullCutAmount), -numberOf(orientMoney), -numberOf(subCost)]);
}

/** The rows of cash accounts, under whichever name a kind sends them. */
function accountsOf({ businessAccountList, accountList, paymentAccountList }: BookDocument) {
  return (businessAccountList ?? accountList ?? paymentAccountList ?? []) as BusinessAccount[];
}

/** 1 takes money in, -1 pays it out. */
export function cashOf(document: BookDocument, sign: 1 | -1): MoneyChange[] {
  return accountsOf(document).map(({ accountId, money }) => ({
    account: 'cash',
    ownerId: numberOf(accountId),
    money: sign * numberOf(money),
  }));
}

/** What is left of an oriented payment. */
type Left = (paymentId: number) => number;

/**
 * Lines that draw on oriented payments: on prepaid goods by quantity, on prepaid money by what the goods leave of the
 * discount, and never more than there is.
 */
function drawn({ lines, orientMoney }: BookDocument, left: Left): { ownerId: number; money: number }[] {
  const prepaid = lines.filter(({ orientId, gift }) => orientId && !gift);
  const amountOf = ({ basicNumber, price }: (typeof lines)[number]) =>
    numberOf(basicNumber) * numberOf(price);
  const goods = prepaid.filter(({ orientType }) => orientType === 2);
  const byMoney = prepaid.filter(({ orientType }) => orientType !== 2);
  const wanted = [...new Set(byMoney.map(({ orientId }) => numberOf(orientId)))].map((ownerId) => {
    const own = byMoney.filter(({ orientId }) => numberOf(orientId) === ownerId);
    return { ownerId, money: Math.min(left(ownerId), sum(own.map(amountOf))) };
  });
  const money = numberOf(orientMoney) - sum(goods.map(amountOf));
  const share = money / (sum(wanted.map((one) => one.money)) || 1);
  return [
    ...goods.map((line) => ({ ownerId: numberOf(line.orientId), money: numberOf(line.basicNumber) })),
    ...wanted.map((one) => ({ ...one, money: toFixed(one.money * share, 4) })),
  ];
}

/** The debt that a document makes, and what was paid on it at once from fund, fees and cash. */
export function bill(
  document: BookDocument,
  { partner, sign }: NonNullable<DocumentKind['bills']>,
  left: Left,
): MoneyChange[] {
  const cash = cashOf(document, partner === 'customer' ? sign : (-sign as 1 | -1));
  const paid = sum([document.fund, document.fees, ...accountsOf(document).map(({ money }) => money)]);
  const about = { ownerId: numberOf(document.merchantId), settles: document.id };
  return [
    { ...about, account: `${partner}Debt`, money: sign * billedBy(document) },
    { ...about, account: `${partner}Debt`, money: -sign * paid },
    { ...about, account: `${partner}Fund`, money: -sign * numberOf(document.fund) },
    { ...about, account: `${partner}Fees`, money: -sign * numberOf(document.fees) },
    ...cash,
    ...drawn(document, left).map(
      ({ ownerId, money }): MoneyChange => ({ account: `${partner}Prepaid`, ownerId, money: -sign * money }),
    ),
  ];
}
