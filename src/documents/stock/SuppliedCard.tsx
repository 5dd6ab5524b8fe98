import { companyHas } from '@/core/company';
import { toFixed } from '@/core/numbers';
import { CellField, Field } from '@/core/ui';
import type { GoodsCardProps } from '../entry/goodsList';
import { LineCard } from '../lineCards/LineCard';
import { PurchasePrice, StockFields } from '../lineCards/StockFields';
import { Subtotal } from '../lineCards/Subtotal';
import { fieldText } from '../parts/fieldText';
import { GoodsName } from '../parts/GoodsName';
import { stockAmount } from '../rules/amounts/sumLines';
import { asStockLine, type GoodsLine, type StockLine } from '../rules/lines/goodsLine';

interface Props extends GoodsCardProps<StockLine> {
  /** The supplier's own price: it can't be typed. */
  priceFixed?: boolean;
}

/** A bought line with a supplier of its own; a tap on him chooses another one. */
export function SuppliedCard({ line, index, actions, wrong, priceFixed }: Props) {
  const change = (next: GoodsLine) => actions.change(asStockLine(next));
  const facts = [`条码：${line.barcode ?? ''}`];
  if (companyHas('productCode') && line.code) facts.push(`产品编码：${line.code}`);
  facts.push(`品牌：${line.brandName ?? ''}`, `箱规：${line.packNorms ?? ''}`);
  return (
    <LineCard
      index={index}
      wrong={wrong}
      onDel={() => actions.remove(line)}
      title={<GoodsName name={line.goodsName} label="" />}
      facts={facts}
    >
      <CellField
        label="供货商："
        narrow
        value={line.merchantName ?? ''}
        placeholder="请选择"
        onPress={() => actions.open(line)}
      />
      <StockFields
        line={line}
        counted
        price={
          priceFixed ? (
            <Field
              readOnly
              label="价格："
              keyboard="decimal"
              value={fieldText(toFixed(line.priceValue))}
              unit={line.unit ? `元/${line.unit}` : '元'}
            />
          ) : (
            <PurchasePrice label="价格：" line={line} onChange={change} />
          )
        }
        onChange={change}
      />
      <Subtotal caption="小计(元)：" amount={toFixed(stockAmount(line))} />
    </LineCard>
  );
}

export const FixedPriceSuppliedCard = (props: GoodsCardProps<StockLine>) => (
  <SuppliedCard {...props} priceFixed />
);
