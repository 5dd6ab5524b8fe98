import { type Fact, Facts, FieldScroll, Sheet, Txt } from '@/core/ui';
import { strategy } from '../../rules/oriented/orientedPrepayment';
import { giftsOf, type OrientedPromotion } from '../../rules/oriented/preReceipt';
import { OrientedGoodsCard } from './OrientedGoodsCard';

interface Props {
  promotion: OrientedPromotion;
  visible: boolean;
  onClose: () => void;
}

/** The amounts that can be paid in advance under a promotion, and what each brings. */
export function TierSheet({ promotion, visible, onClose }: Props) {
  const { name, subType, ranges = [] } = promotion;
  const bonus = subType === strategy.bonus;
  return (
    <Sheet visible={visible} title={name} onClose={onClose}>
      <FieldScroll>
        {ranges.length === 0 && <Txt color="ink2">暂无数据</Txt>}
        {ranges.flatMap((tier) => {
          const paid: Fact = ['预收金额:', tier.minValue];
          return [
            <Facts key={tier.id} size={15} lines={[[paid, bonus && ['赠送金额:', tier.promotionValue]]]} />,
            ...(bonus ? [] : giftsOf(promotion, tier)).map((gift, index) => (
              <OrientedGoodsCard key={`${tier.id}-${index}`} goods={gift} more={['数量:', gift.number]} />
            )),
          ];
        })}
      </FieldScroll>
    </Sheet>
  );
}
