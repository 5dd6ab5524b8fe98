import { StyleSheet, View } from 'react-native';
import { numberOf } from '@/core/numbers';
import { Button, colors, Dialog, Figure, radius, Txt } from '@/core/ui';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { getPromotionNote } from '../rules/lines/lineLabels';

/** A quantity in basic units, or a text that tells its unit. */
export type Held = number | string;

interface Props {
  scanned: readonly Partial<GoodsLine>[];
  /** What the page already has of each line. */
  held: readonly Held[];
  onAnswer: (mode?: 1 | 2) => void;
}

/** The goods is on the page already: add up or replace? */
export function MergeDialog({ scanned, held, onAnswer }: Props) {
  const [first = {}] = scanned;
  const { goodsName, norms, unit } = first;
  const told = (quantity: Held = 0) =>
    typeof quantity === 'string' ? quantity : `${quantity}/${unit ?? ''}`;
  return (
    <Dialog
      title="提示"
      onBack={() => onAnswer()}
      footer={
        <>
          <Button small flex={1} kind="outline" title="累加" onPress={() => onAnswer(1)} />
          <Button small flex={1} kind="outline" title="替换" onPress={() => onAnswer(2)} />
          <Button small flex={1} kind="quiet" title="取消" onPress={() => onAnswer()} />
        </>
      }
    >
      <Txt bold>{`${getPromotionNote(first)}${goodsName ?? ''}${norms ? `(${norms})` : ''}`}</Txt>
      {scanned.map((line, index) => (
        <View key={index} style={styles.line}>
          {line.produceDate ? <Txt size={14}>{`生产日期：${line.produceDate}`}</Txt> : null}
          <View style={styles.counts}>
            <Figure caption="已选数量：" value={told(held[index])} />
            <Figure caption="本次数量：" value={told(numberOf(line.basicNumber) || (line.numberStr ?? ''))} />
          </View>
        </View>
      ))}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  line: { gap: 2, padding: 8, borderRadius: radius.field, backgroundColor: colors.ground },
  counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
});
