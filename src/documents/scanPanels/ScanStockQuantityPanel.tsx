import { numberOf, toFixed } from '@/core/numbers';
import { Field } from '@/core/ui';
import { fieldText } from '../parts/fieldText';
import { GoodsName } from '../parts/GoodsName';
import { getPromotionNote } from '../rules/lines/lineLabels';
import { numberText } from '../rules/quantities/quantityRow';
import { stockQuantity } from '../rules/quantities/stockQuantity';
import { sumBasic } from '../rules/selection/goodsSelection';
import { type QuantityPanelKind, ScanQuantityPanel, type ScanQuantityPanelProps } from './ScanQuantityPanel';

const stock: QuantityPanelKind = {
  shape: stockQuantity,
  startGoods: (found) => ({
    ...found,
    unitType: found.unitType || 0,
    unitValue: found.unit,
    priceValue: toFixed(found.price),
    basicNumberValue: '',
  }),
  startRow: ({ produceDate, batch, baseNumber, number }) => ({
    produceDate,
    batch,
    baseNumber,
    number,
    basicNumberValue: '',
  }),
  title: (goods) => <GoodsName size={17} name={goods.goodsName} label={getPromotionNote(goods)} />,
  facts: ({ barcode, norms, packNorms }) => [
    `条码：${barcode ?? ''}`,
    `规格：${norms ?? ''}`,
    `箱规：${packNorms ?? ''}`,
  ],
  priceField: ({ goods, rows }, change) => (
    <Field
      label="价格："
      required
      keyboard="decimal"
      placeholder="价格"
      value={fieldText(goods.priceValue)}
      unit={`/${goods.unitValue ?? ''}`}
      onChangeText={(text) => {
        const price = numberText(text);
        change({ goods: { ...goods, priceValue: price, price }, rows });
      }}
    />
  ),
  price: 'priceValue',
  amount: (goods, rows) => toFixed(sumBasic(rows) * numberOf(goods.priceValue)),
};

/** For purchases, their returns and gifts, in-bound documents, counting and batch purchase. */
export function ScanStockQuantityPanel(props: ScanQuantityPanelProps) {
  return <ScanQuantityPanel kind={stock} {...props} />;
}
