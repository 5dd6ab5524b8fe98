import { useState } from 'react';
import type { Work } from '@/documents';
import type { MoneyDocument, MoneyProblem } from '../../rules/moneyDocument';
import type { SettlementLine } from '../../rules/settlementLine';
import type { PartnerBalance } from './useBalance';

type Place = MoneyProblem['field'];

/** What a refused save found wrong. */
export interface RefusedMoney {
  /** At this place, until the user changes what it speaks of. */
  problemOf: (place: Place) => MoneyProblem | undefined;
  /** Another object for each refused save; nothing before the first. */
  found?: readonly MoneyProblem[];
}

/** What the problems of each place speak of; lines tell for themselves whether they are still wrong. */
const subjects = (
  { header, sums }: MoneyDocument,
  { money, cost }: PartnerBalance['account'],
): Record<Place, unknown> => ({
  partner: header.partnerId,
  worker: header.workerId,
  money: [sums.payableMoney, sums.paidMoney, header.discount].join(),
  balance: [sums.fund, sums.fees, money, cost].join(),
  lines: undefined,
});

/** Checks a document before it is saved. */
export function useMoneyChecks<Line extends SettlementLine>(
  { document, current }: Pick<Work<MoneyDocument<Line>>, 'document' | 'current'>,
  { account, missing }: PartnerBalance,
  problemsIn: (document: MoneyDocument<Line>, account: PartnerBalance['account']) => readonly MoneyProblem[],
): { check: () => string | undefined; refused: RefusedMoney } {
  const [last, setLast] = useState<{ found: readonly MoneyProblem[]; about: Record<Place, unknown> }>();
  const check = () => {
    const { fund, fees } = current().sums;
    const unknown = fund > 0 || fees > 0 ? missing() : undefined;
    // Nothing is short of a balance that is not there.
    const found = problemsIn(current(), account).filter(({ field }) => !(unknown && field === 'balance'));
    setLast(found.length > 0 ? { found, about: subjects(current(), account) } : undefined);
    return unknown ?? found[0]?.text;
  };
  const about = subjects(document, account);
  const problemOf = (place: Place) =>
    last?.about[place] === about[place] ? last?.found.find(({ field }) => field === place) : undefined;
  return { check, refused: { problemOf, found: last?.found } };
}
