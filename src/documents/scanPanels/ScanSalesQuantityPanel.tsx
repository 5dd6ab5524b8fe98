import { GoodsName } from '../parts/GoodsName';
import { getPromotionNote } from '../rules/lines/lineLabels';
import { saleQuantity } from '../rules/quantities/saleQuantity';
import { type QuantityPanelKind, ScanQuantityPanel, type ScanQuantityPanelProps } from './ScanQuantityPanel';

const shape = saleQuantity();

const sales: QuantityPanelKind = {
  shape,
  startGoods: (found) => found,
  startRow: shape.rowOf,
  title: (goods) => (
    <GoodsName size={17} name={goods.goodsName} label={getPromotionNote(goods)} norms={goods.norms} />
  ),
  facts: ({ barcode, packNorms }, showPrice) => [
    `条码：${barcode ?? ''}`,
    ...(showPrice ? [`箱规：${packNorms ?? ''}`] : []),
  ],
  price: 'saleUnitPrice',
};

/** For sales, their returns, gifts and adjustments. */
export function ScanSalesQuantityPanel(props: ScanQuantityPanelProps) {
  return <ScanQuantityPanel kind={sales} {...props} />;
}
