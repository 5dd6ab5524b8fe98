import { toFixed } from '@/core/numbers';
import { Field, FieldRow } from '@/core/ui';
import { perUnit } from '@/core/units';
import {
  type GoodsCardProps,
  GoodsName,
  getPromotionNote,
  LineCard,
  ShownPriceField,
  Subtotal,
} from '@/documents';
import type { OrderLine } from '../../rules/orders/circleOrder';
import { countedAs, lineIn } from '../../rules/orders/orderLines';
import { lineAmount } from '../../rules/orders/orderTotals';

type Props = GoodsCardProps<OrderLine>;

/** A line of a draft. Gifts are the supplier's to count; those of a promotion come and go with it. */
export function OrderCard(props: Props) {
  const { line, actions } = props;
  const given = line.gift === 1;
  return (
    <Card
      {...props}
      onChange={given ? undefined : actions.change}
      onRemove={given && line.giftFrom !== 1 ? undefined : () => actions.remove(line)}
    />
  );
}

/** A line of an order that was completed. */
export const CompletedOrderCard = (props: Props) => <Card {...props} />;

interface CardProps extends Props {
  onChange?: (line: OrderLine) => void;
  onRemove?: () => void;
}

function Card({ line, index, wrong, onChange, onRemove }: CardProps) {
  const { goodsName, packNorms, barcode, price, unit, saleUnit, saleUnitNumber } = line;
  return (
    <LineCard
      index={index}
      title={<GoodsName caption="" name={goodsName} label={getPromotionNote(line)} norms={packNorms} />}
      facts={[`条码：${barcode ?? ''}`, `基本价：${perUnit(`${toFixed(price)}`, unit)}`]}
      wrong={wrong}
      onDel={onRemove}
    >
      <FieldRow shares={shares}>
        <ShownPriceField
          label="价格："
          goods={line}
          onUnit={onChange && ((chosen) => onChange(lineIn(line, chosen)))}
        />
        <Field
          label="数量："
          keyboard="number"
          readOnly={!onChange}
          value={`${saleUnitNumber ?? ''}`}
          unit={saleUnit ?? ''}
          onChangeText={(text) => onChange?.(countedAs(line, text))}
        />
        <Subtotal caption="小计(元)：" amount={toFixed(lineAmount(line))} />
      </FieldRow>
    </LineCard>
  );
}

const shares = [1.2, 1, 1];
