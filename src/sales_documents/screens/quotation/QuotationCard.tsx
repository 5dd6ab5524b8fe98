/*
 * Card for one line of a quotation, with an editable price, a unit that opens a choice, and the
 * margins that follow from them. It keeps no state: edits go out through `actions` as a new line,
 * and the figures return with the line once the margins have been worked out again elsewhere.
 */
import { StyleSheet, View } from 'react-native';
import { numberOf } from '@/core/numbers';
import { Field, FieldRow, Figure } from '@/core/ui';
import { type GoodsCardProps, GoodsName, LineCard, numberText } from '@/documents';
import type { QuotationItem } from '../../rules/quotation/quotation';

/** The goods of a quotation, what it costs, and what is left to the company and to the shop. */
export function QuotationCard({ line, index, actions }: GoodsCardProps<QuotationItem>) {
  // A price of 0 is shown as blank, so the placeholder appears instead of a zero to be deleted
  // first. The retail price, in contrast, shows 0 when it is missing.
  const { price, unit, retailPrice, saleRatio, reatilRatio } = line;
  return (
    <LineCard
      index={index}
      onDel={() => actions.remove(line)}
      title={<GoodsName name={line.goodsName} />}
      facts={[`产品编码：${line.code ?? ''}`, `条码：${line.barcode ?? ''}`, `箱规：${line.packNorms ?? ''}`]}
    >
      <FieldRow columns={2}>
        <Field
          label="供货价："
          placeholder="输入价格"
          keyboard="decimal"
          value={String(price || '')}
          onChangeText={(typed) => actions.change({ ...line, price: numberText(typed) })}
        />
        <Field label="单位：" value={unit ?? ''} onPress={() => actions.open(line)} />
      </FieldRow>
      <View style={styles.figures}>
        <Figure caption="零售价：" value={retailPrice ?? 0} captionSize={12} />
        <Margin caption="毛利率：" share={saleRatio} />
        <Margin caption="零售毛利率：" share={reatilRatio} />
      </View>
    </LineCard>
  );
}

/**
 * A negative share is a loss and gets the 'out' colour: -5 is drawn in 'out', while 0 and 5 are in
 * 'ink'. A missing share is written as 0.
 */
function Margin({ caption, share }: { caption: string; share: QuotationItem['saleRatio'] }) {
  return (
    <Figure
      caption={caption}
      value={share ?? 0}
      captionSize={12}
      color={numberOf(share) < 0 ? 'out' : 'ink'}
    />
  );
}

const styles = StyleSheet.create({
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 12,
  },
});
