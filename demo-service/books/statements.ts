import type { NumberLike } from '../../src/core/numbers';
import type { SampleCompany } from '../sample';
import { owedOf } from './balances';
import { sum } from './bills';
import type { BookDocument } from './types';

interface Reconciled {
  fund?: NumberLike;
  fees?: NumberLike;
}

/** What a statement took over from its documents, and what was deducted and paid of it. */
export function statementSums(company: SampleCompany, statement: BookDocument) {
  const lines = (statement.businessList ?? []) as Reconciled[];
  const taken = company.accountMovements.filter(
    ({ documentId, account, settles }) =>
      documentId === statement.id && account.endsWith('Debt') && settles !== statement.id,
  );
  const total = -sum(taken.map(({ money }) => money));
  const fund = sum(lines.map((line) => line.fund));
  const fees = sum(lines.map((line) => line.fees));
  const discount = sum([statement.discount as NumberLike]);
  const paid = sum([total, -discount, -fund, -fees, -owedOf(company, statement.id)]);
  return { total, discount, fund, fees, paid };
}
