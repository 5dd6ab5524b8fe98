import { toFixed } from '@/core/numbers';
import { GoodsName } from '../parts/GoodsName';
import { getPromotionNote } from '../rules/lines/lineLabels';
import { stockQuantity } from '../rules/quantities/stockQuantity';
import { type QuantityPanelKind, ScanQuantityPanel, type ScanQuantityPanelProps } from './ScanQuantityPanel';

const stock: QuantityPanelKind = {
  shape: stockQuantity,
  startGoods: (found) => ({
    ...found,
    unitType: 0,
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
  price: 'priceValue',
};

/** For purchases, their returns and gifts, in-bound documents, counting and batch purchase. */
export function ScanStockQuantityPanel(props: ScanQuantityPanelProps) {
  return <ScanQuantityPanel kind={stock} {...props} />;
}
