import { memo } from 'react';
import { CellField } from '@/core/ui';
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
        <CellField
          narrow
          label="数量："
          keyboard={line.barcode ? 'number' : 'decimal'}
          value={String(line.goodsNumber || '')}
          onChangeText={(typed) => onChange(countedGoods(line, typed))}
        />
      )}
    </OrientedGoodsCard>
  );
});
