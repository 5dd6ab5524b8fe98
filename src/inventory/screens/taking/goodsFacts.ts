import type { Fact } from '@/core/ui';
import type { StockTakingUnitGoods } from '../../rules/taking/unit';

type Told = Pick<
  StockTakingUnitGoods,
  'code' | 'barcode' | 'categoryName' | 'packNorms' | 'unit' | 'warehouseAreaName'
>;

/** What tells goods from others of their name. Pairs are told only when both are known. */
export function goodsFacts(goods: Told): (Fact | false)[][] {
  const { code, barcode, categoryName, packNorms, unit, warehouseAreaName } = goods;
  return [
    [Boolean(code) && ['产品编码：', code], Boolean(barcode) && ['条码：', barcode]],
    categoryName && packNorms
      ? [
          ['类别：', categoryName],
          ['箱规：', packNorms],
        ]
      : [],
    unit && warehouseAreaName
      ? [
          ['单位：', unit],
          ['库区：', warehouseAreaName],
        ]
      : [],
  ];
}
