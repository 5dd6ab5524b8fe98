import type { Fact } from '@/core/ui';
import type { GoodsLine } from '../rules/lines/goodsLine';

/** What a detail tells below the figures of a bought or moved line. */
export function stockLineFacts(
  { code, barcode, packNorms, norms, produceDate, batch, note }: GoodsLine,
  shown = { productCode: true, batchEnable: true },
): (Fact | false)[] {
  return [
    shown.productCode && ['产品编码：', code],
    ['条码：', barcode],
    ['箱规：', packNorms],
    ['规格：', norms],
    ['备注：', note],
    ['生产日期：', produceDate],
    shown.batchEnable && ['批次：', batch],
  ];
}
