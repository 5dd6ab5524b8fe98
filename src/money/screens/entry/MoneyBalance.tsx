import { numberOf } from '@/core/numbers';
import { type CustomerAccount, FigurePair } from '@/documents';

/** What the partner has with us, or owes. */
export function MoneyBalance({ account: { money, cost } }: { account: CustomerAccount }) {
  const owing = numberOf(money) < 0;
  return (
    <FigurePair
      figures={[owing ? ['总欠款：', -numberOf(money)] : ['资金余额：', money], ['费用余额：', cost]]}
    />
  );
}
