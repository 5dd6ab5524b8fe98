import { toFixed } from '@/core/numbers';
import { boxesOf, type DetailPart, type SaleLine, type ShownFacts, saleAmount } from '@/documents';

interface Differing {
  /** The promotion that a line stands under. */
  mark?: (line: SaleLine) => string;
  /** Between a quantity and its unit. */
  per: '/' | ' ';
}

/** The lines of a stored document that sold goods or took them back. */
export const soldLine =
  (shown: ShownFacts, { mark, per }: Differing) =>
  (line: SaleLine, index: number): DetailPart => ({
    title: {
      number: index + 1,
      caption: '产品名称：',
      mark: mark?.(line),
      text: line.goodsName,
      amount: ['金额：', toFixed(saleAmount(line))],
    },
    figures: [
      ['价格：', `${line.reservedNumber5 ?? 0}/${line.basicUnit ?? ''}`],
      ['数量：', `${toFixed(line.basicNumber)}${per}${line.unit ?? ''}`],
      ['箱数：', boxesOf(line)],
    ],
    more: [
      shown.productCode && ['产品编码：', line.code],
      ['条码：', line.barcode],
      ['箱规：', line.packNorms],
      ['规格：', line.norms],
      ['备注：', line.note],
      shown.productionTime && ['生产日期：', line.produceDate],
      shown.batchEnable && ['批次：', line.batch],
    ],
  });
