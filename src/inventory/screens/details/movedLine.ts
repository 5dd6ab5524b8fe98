import { type DetailPart, type GoodsLine, stockLineFacts } from '@/documents';

export const movedLine =
  (shown?: Parameters<typeof stockLineFacts>[1]) =>
  (line: GoodsLine, index: number): DetailPart => ({
    title: { number: index + 1, caption: '品名：', text: line.goodsName },
    figures: [
      ['数量：', line.basicNumber],
      ['单位：', line.unit],
      ['箱数：', line.numberStr],
    ],
    more: stockLineFacts(line, shown),
  });
