import { memo } from 'react';
import { MoneyField } from '@/documents';
import { countedGoods, type PrepaidLine } from '../../rules/oriented/prePayment';
import { OrientedGoodsCard } from './OrientedGoodsCard';

interface Props {
  line: PrepaidLine;
  /** The money stands for so many of the goods; otherwise their price is shown. */
  counted: boolean;
  onChange: (line: PrepaidLine) => void;
  onDelete: (line: PrepaidLine) => void;
}

/** Drawn again only when its own line changes: a brand has many goods. */
export const PrepaidGoodsCard = memo(function PrepaidGoodsCard(props: Props) {
  const { line, counted, onChange, onDelete } = props;
  return (
    <OrientedGoodsCard
      goods={line}
      more={!counted && ['价格:', String(line.price ?? '')]}
      onDelete={() => onDelete(line)}
    >
      {counted && (
        <MoneyField
          narrow
          label="数量："
          value={line.goodsNumber}
          onChange={(typed) => onChange(countedGoods(line, typed))}
        />
      )}
    </OrientedGoodsCard>
  );
});
