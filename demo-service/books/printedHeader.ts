import { numberOf } from '../../src/core/numbers';
import type { SampleCompany } from '../sample';
import { sum } from './bills';
import { partnerOf } from './kinds';
import { headerOf } from './lists';
import type { BookDocument } from './types';

const settled = ['fullCutAmount', 'orientMoney', 'subCost', 'fund', 'fees'];

/** The header of a document for its detail and its ticket: who sells or buys, and what is due and paid. */
export function printedHeader(company: SampleCompany, document: BookDocument) {
  const { cashAccounts, suppliers, customers } = company;
  const [own] = company.company;
  const partners = partnerOf(document) === 'supplier' ? suppliers : customers;
  const partner = partners.find(({ id }) => id === Number(document.merchantId));
  const names = new Map(cashAccounts.map((account) => [account.id, account.accountName]));
  return {
    merchantWorker: partner?.contactor,
    merchantPhone: partner?.phone,
    merchantAddress: partner?.address,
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
