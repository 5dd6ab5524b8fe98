import { numberOf } from '@/core/numbers';
import { Pointed } from '@/core/ui';
import { type CustomerAccount, FigurePair } from '@/documents';
import type { RefusedMoney } from './useMoneyChecks';

interface Props {
  account: CustomerAccount;
  refused: RefusedMoney;
}

/** What the partner has with us, or owes. */
export function MoneyBalance({ account: { money, cost }, refused }: Props) {
  const owing = numberOf(money) < 0;
  return (
    <Pointed problem={refused.problemOf('balance')}>
      <FigurePair
        figures={[
          owing ? ['总欠款：', -numberOf(money)] : ['资金余额：', money ?? false],
          ['费用余额：', cost ?? false],
        ]}
      />
    </Pointed>
  );
}
