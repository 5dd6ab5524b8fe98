import { numberOf } from '../../src/core/numbers';
import type { SampleCompany } from '../sample';
import { sum } from './bills';
import { headerOf } from './lists';
import type { BookDocument } from './types';

const settled = ['fullCutAmount', 'orientMoney', 'subCost', 'fund', 'fees'];

/** The header of a document for its detail and its ticket: who sells or buys, and what is due and paid. */
export function printedHeader({ company: [own], cashAccounts }: SampleCompany, document: BookDocument) {
  const names = new Map(cashAccounts.map((account) => [account.id, account.accountName]));
  return {
    ...headerOf(document),
    companyId: own?.id,
    companyName: own?.name,
    companyPhone: own?.phone,
    businessAccountList: (document.businessAccountList ?? []).map((row) => ({
      ...row,
      accountName: names.get(row.accountId ?? 0),
    })),
    totalDues: sum([document.totalAmount, ...settled.map((field) => -numberOf(document[field] as number))]),
    totalPaid: numberOf(document.paidMoney),
  };
}
