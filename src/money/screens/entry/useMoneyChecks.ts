import { useState } from 'react';
import type { Work } from '@/documents';
import type { MoneyDocument, MoneyProblem } from '../../rules/moneyDocument';
import type { SettlementLine } from '../../rules/settlementLine';
import type { PartnerBalance } from './useBalance';

/** Checks a document before it is saved. After a refusal `problems` tell all places that are wrong. */
export function useMoneyChecks<Line extends SettlementLine>(
  { current }: Pick<Work<MoneyDocument<Line>>, 'current'>,
  { account, missing }: PartnerBalance,
  problemsIn: (document: MoneyDocument<Line>, account: PartnerBalance['account']) => readonly MoneyProblem[],
) {
  const [problems, setProblems] = useState<readonly MoneyProblem[]>([]);
  const check = () => {
    const { fund, fees } = current().sums;
    const unknown = fund > 0 || fees > 0 ? missing() : undefined;
    const found = problemsIn(current(), account);
    setProblems(found);
    return unknown ?? found[0]?.text;
  };
  return { check, problems };
}
