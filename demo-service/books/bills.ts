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

/** Lines that draw on oriented payments: on prepaid goods by quantity, on prepaid money by what the goods leave of the discount. */
function drawn({ lines, orientMoney }: BookDocument): { ownerId: number; money: number }[] {
  const prepaid = lines.filter(({ orientId }) => orientId);
  const amountOf = ({ basicNumber, price }: (typeof lines)[number]) =>
    numberOf(basicNumber) * numberOf(price);
  const goods = prepaid.filter(({ orientType }) => orientType === 2);
  const byMoney = prepaid.filter(({ orientType }) => orientType !== 2);
  const money = numberOf(orientMoney) - sum(goods.map(amountOf));
  const share = money / (sum(byMoney.map(amountOf)) || 1);
  return [
    ...goods.map((line) => ({ ownerId: numberOf(line.orientId), money: numberOf(line.basicNumber) })),
    ...byMoney.map((line) => ({
      ownerId: numberOf(line.orientId),
      money: toFixed(amountOf(line) * share, 4),
    })),
  ];
}

/** The debt that a document makes, and what was paid on it at once from fund, fees and cash. */
export function bill(
  document: BookDocument,
  { partner, sign }: NonNullable<DocumentKind['bills']>,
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
    ...drawn(document).map(
      ({ ownerId, money }): MoneyChange => ({ account: `${partner}Prepaid`, ownerId, money: -sign * money }),
    ),
  ];
}
