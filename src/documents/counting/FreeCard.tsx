import type { GoodsCardProps } from '../entry';
import { type FreeLine, freeCountText } from '../rules';
import { CountCard } from './CountCard';

type Props = Pick<GoodsCardProps<FreeLine>, 'line'> & Partial<GoodsCardProps<FreeLine>>;

/** A tap counts the goods of the line. */
export function FreeCard({ line, actions }: Props) {
  const { barcode, code, packNorms, norms } = line;
  return (
    <CountCard
      line={line}
      facts={[
        [Boolean(barcode) && ['条码:', barcode], Boolean(code) && ['编码:', code]],
        [Boolean(packNorms) && ['箱规：', packNorms], Boolean(norms) && ['规格：', norms]],
      ]}
      count={{ caption: '清点库存：', text: freeCountText(line) }}
      onPress={actions && (() => actions.addAfter(line))}
      onRemove={actions && (() => actions.remove(line))}
    />
  );
}

export function ReadOnlyFreeCard({ line }: GoodsCardProps<FreeLine>) {
  return <FreeCard line={line} />;
}
