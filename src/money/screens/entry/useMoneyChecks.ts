import { useState } from 'react';
import type { Work } from '@/documents';
import type { MoneyDocument } from '../../rules/moneyDocument';
import type { SettlementLine } from '../../rules/settlementLine';
import type { PartnerBalance } from './useBalance';

/** Checks a document before it is saved. After a refusal the wrong lines are marked: `refused`. */
export function useMoneyChecks<Line extends SettlementLine>(
  { current }: Pick<Work<MoneyDocument<Line>>, 'current'>,
  { account, missing }: PartnerBalance,
  problem: (document: MoneyDocument<Line>, account: PartnerBalance['account']) => string | undefined,
) {
  const [refused, setRefused] = useState(false);
  const check = () => {
    const { fund, fees } = current().sums;
    const unknown = fund > 0 || fees > 0 ? missing() : undefined;
    const words = unknown ?? problem(current(), account);
    setRefused(words !== undefined);
    return words;
  };
  return { check, refused };
}
