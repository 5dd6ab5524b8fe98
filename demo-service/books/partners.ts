import type { NumberLike } from '../../src/core/numbers';
import type { CustomerAccount } from '../../src/documents/rules';
import type { SampleCompany } from '../sample';
import { balance, movementsAbout, owedOf } from './balances';
import { billedBy, sum } from './bills';
import { isPosted, kindOf, partnerOf } from './kinds';
import type { Account, BookDocument } from './types';

/** Fund and fees of documents on their way: they are promised, though nothing has moved yet. */
function held(
  { documents }: SampleCompany,
  partner: 'customer' | 'supplier',
  ownerId: number,
  field: 'fund' | 'fees',
): number {
  const waiting = documents.filter((document) => {
    const { bills, becomes } = kindOf(document);
    const followed = becomes && document[becomes.link];
    return (
      document.merchantId === ownerId &&
      partnerOf(document) === partner &&
      bills?.sign !== -1 &&
      document.status > 1 &&
      document.financialStatus <= 1 &&
      !isPosted(document) &&
      !followed
    );
  });
  return sum(waiting.map((document) => document[field]));
}

/**
 * A partner's account as the entry screens read it: below 0 `money` is a debt. Who owes has no fund left to use, so that a
 * document changes the balance by what it leaves unpaid.
 */
function accountOf(
  company: SampleCompany,
  partner: 'customer' | 'supplier',
  id: number,
): CustomerAccount & { cost: number } {
  const fund = balance(company, `${partner}Fund`, id);
  const fees = balance(company, `${partner}Fees`, id);
  const money = sum([fund, -balance(company, `${partner}Debt`, id)]);
  return {
    money,
    cost: fees,
    leftMoney: sum([money, -held(company, partner, id, 'fund')]),
    leftCost: sum([fees, -held(company, partner, id, 'fees')]),
  };
}

export function customerAccount(company: SampleCompany, id: number) {
  const orderCostRadio = company.customerAccounts.find(({ customerId }) => customerId === id)?.costRatio ?? 0;
  return { ...accountOf(company, 'customer', id), orderCostRadio };
}

export const supplierAccount = (company: SampleCompany, id: number) => accountOf(company, 'supplier', id);

/** `paidMoney`, `fund` and `fees` of a document together with what receipts and payments settled on it since. */
export function settledOn(company: SampleCompany, document: BookDocument) {
  const { bills } = kindOf(document);
  const sign = bills?.sign ?? 1;
  const moved = (account: Account) =>
    -sign *
    sum(
      movementsAbout(company, document.id)
        .filter((row) => row.account === account)
        .map(({ money }) => money),
    );
  const partner = bills?.partner ?? 'customer';
  const fund = moved(`${partner}Fund`);
  const fees = moved(`${partner}Fees`);
  const billed = isPosted(document) ? billedBy(document) : 0;
  return { fund, fees, paidMoney: sum([billed, -sign * owedOf(company, document.id), -fund, -fees]) };
}

/**
 * Says so where a partner's fees don't cover what is deducted from them. What the document `without` deducted is left
 * out, for when that one is changed.
 */
export function lackOfFees(
  company: SampleCompany,
  { account, ownerId }: { account: 'customerFees' | 'supplierFees'; ownerId: number },
  deducted: readonly NumberLike[],
  without?: number | null,
): string | false {
  const own = company.accountMovements.filter((row) => row.account === account && row.documentId === without);
  const left = sum([balance(company, account, ownerId), ...own.map(({ money }) => -money)]);
  const fees = sum(deducted);
  return fees > 0 && fees > left && `费用抵扣不能超出费用余额:${left}`;
}
