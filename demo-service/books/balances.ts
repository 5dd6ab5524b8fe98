import type { SampleCompany } from '../sample';
import { sum } from './bills';
import type { Account } from './types';

type Opening = Partial<Record<Account, (company: SampleCompany, ownerId: number) => number | undefined>>;

const ofCustomer =
  (field: 'debt' | 'money' | 'cost') =>
  ({ customerAccounts }: SampleCompany, ownerId: number) =>
    customerAccounts.find(({ customerId }) => customerId === ownerId)?.[field];

const ofSupplier =
  (field: 'money' | 'cost') =>
  ({ suppliers }: SampleCompany, ownerId: number) =>
    suppliers.find(({ id }) => id === ownerId)?.[field];

/** What stood on the accounts before the first document; 0 where nothing is named. */
const opening: Opening = {
  customerDebt: ofCustomer('debt'),
  customerFund: ofCustomer('money'),
  customerFees: ofCustomer('cost'),
  supplierDebt: ofSupplier('money'),
  supplierFees: ofSupplier('cost'),
  cash: ({ cashAccounts }, ownerId) => cashAccounts.find(({ id }) => id === ownerId)?.money,
};

/** The opening value and everything that moved since. */
export function balance(company: SampleCompany, account: Account, ownerId: number): number {
  const moved = company.accountMovements.filter((row) => row.account === account && row.ownerId === ownerId);
  return sum([opening[account]?.(company, ownerId), ...moved.map(({ money }) => money)]);
}

export const movementsAbout = ({ accountMovements }: SampleCompany, id: number) =>
  accountMovements.filter(({ settles }) => settles === id);

/**
 * What is still to be paid on a document; below 0 on returns. Before its audit only what receipts settled counts. What
 * the document `without` settled is left out, for when that one is changed.
 */
export function owedOf(company: SampleCompany, id: number, without?: number | null): number {
  return sum(
    movementsAbout(company, id)
      .filter(({ account, documentId }) => account.endsWith('Debt') && documentId !== without)
      .map(({ money }) => money),
  );
}
