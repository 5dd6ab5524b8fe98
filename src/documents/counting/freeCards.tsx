import type { GoodsCardProps } from '../entry';
import { type FreeLine, freeCountText } from '../rules/counting/freeLines';
import { CountCard } from './CountCard';

type CardProps = GoodsCardProps<FreeLine>;

interface Props extends Pick<CardProps, 'line'>, Partial<Pick<CardProps, 'actions'>> {
  number?: number;
}

/** A tap counts the goods of the line. */
function FreeCard({ line, actions, number }: Props) {
  const { barcode, code, packNorms, norms } = line;
  return (
    <CountCard
      number={number}
      line={line}
      facts={[
        [Boolean(barcode) && ['条码:', barcode], Boolean(code) && ['编码:', code]],
        [Boolean(packNorms) && ['箱规：', packNorms], Boolean(norms) && ['规格：', norms]],
      ]}
      count={{ caption: '清点库存：', text: freeCountText(line) }}
      onPress={actions && (() => actions.open(line))}
      onRemove={actions && (() => actions.remove(line))}
    />
  );
}

/** By whether the lines are numbered, and whether they can be counted. */
export const freeCards = {
  plain: {
    open: ({ line, actions }: CardProps) => <FreeCard line={line} actions={actions} />,
    readOnly: ({ line }: CardProps) => <FreeCard line={line} />,
  },
  numbered: {
    open: ({ line, actions, index }: CardProps) => (
      <FreeCard line={line} actions={actions} number={index + 1} />
    ),
    readOnly: ({ line, index }: CardProps) => <FreeCard line={line} number={index + 1} />,
  },
};
