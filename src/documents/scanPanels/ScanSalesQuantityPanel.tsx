import { GoodsName } from '../parts/GoodsName';
import { SalePriceField } from '../parts/SalePriceField';
import { amountOfRows } from '../rules/lines/amountOfRows';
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
  priceField: ({ goods, rows }, change) => (
    <SalePriceField
      goods={goods}
      rows={rows}
      onChange={(priced, counted) => change({ goods: priced, rows: counted })}
    />
  ),
  price: 'saleUnitPrice',
  amount: amountOfRows,
};

/** For sales, their returns, gifts and adjustments. */
export function ScanSalesQuantityPanel(props: ScanQuantityPanelProps) {
  return <ScanQuantityPanel kind={sales} {...props} />;
}
