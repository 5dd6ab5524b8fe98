import { StyleSheet, View } from 'react-native';
import { toFixed } from '@/core/numbers';
import { ImageThumbView } from '@/core/pickers';
import { space, Txt } from '@/core/ui';
import { type DetailPart, type GoodsLine, priceText, stockAmount, stockLineFacts } from '@/documents';

/** A line with its price, told as receipts and returns do. */
export function pricedLine(
  line: GoodsLine,
  index: number,
  { note, amount = amountOf(line) }: { note?: string; amount?: number } = {},
): DetailPart {
  return {
    title: {
      number: index + 1,
      caption: '品名：',
      mark: note,
      text: line.goodsName,
      amount: ['金额：', amount],
    },
    figures: [
      ['价格：', priceText(line.price)],
      ['数量：', `${toFixed(line.basicNumber)}/${line.unit ?? ''}`],
      ['箱数：', line.numberStr],
    ],
    more: stockLineFacts(line),
  };
}

export const amountOf = (line: GoodsLine) => toFixed(stockAmount(line));

export function Voucher({ caption, url }: { caption: string; url?: string }) {
  return (
    <View style={styles.voucher}>
      <Txt color="ink2">{caption}</Txt>
      {url ? <ImageThumbView url={url} height={150} /> : <Txt>无</Txt>}
    </View>
  );
}

const styles = StyleSheet.create({
  voucher: { flexDirection: 'row', gap: space.m, paddingHorizontal: space.l, paddingVertical: 10 },
});
