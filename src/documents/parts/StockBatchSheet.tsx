import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { numberOf } from '@/core/numbers';
import { colors, radius, Sheet, space, Txt } from '@/core/ui';
import type { StockBatch } from '@/core/units';

interface Props {
  visible: boolean;
  batches: readonly StockBatch[] | null | undefined;
  showBatch: boolean;
  showStock: boolean | 'aboveZero';
  /** A star before the dates of batches whose goods need one. */
  requiredStar?: boolean;
  onPick: (batch: StockBatch) => void;
  onClose: () => void;
}

/** The stock batches of one goods, to pick a production date from. */
export function StockBatchSheet({ visible, batches, onPick, onClose, ...shown }: Props) {
  return (
    <Sheet visible={visible} title="生产日期" height={0.5} onClose={onClose} closeWith="取消">
      <ScrollView contentContainerStyle={styles.list}>
        {batches?.map((batch, index) => (
          <Pressable
            key={index}
            role="button"
            onPress={() => onPick(batch)}
            style={({ pressed }) => [styles.batch, pressed && styles.pressed]}
          >
            <BatchText batch={batch} {...shown} />
          </Pressable>
        ))}
      </ScrollView>
    </Sheet>
  );
}

function BatchText({
  batch: { produceDate, batch, warehouseName, baseNumber, produceEnable },
  showBatch,
  showStock,
  requiredStar,
}: { batch: StockBatch } & Pick<Props, 'showBatch' | 'showStock' | 'requiredStar'>) {
  const stock = showStock === 'aboveZero' ? numberOf(baseNumber) > 0 : showStock;
  return (
    <>
      <View style={styles.row}>
        <Fact
          caption="生产日期："
          required={requiredStar && produceEnable === 1}
          value={produceDate || '无产品日期'}
          bold
        />
        {showBatch && batch ? <Fact caption="生产批次：" value={batch} /> : null}
      </View>
      <View style={styles.row}>
        <Fact caption="仓库：" value={warehouseName ?? ''} />
        {stock ? <Fact caption="库存数量：" value={`${baseNumber || 0}`} bold /> : null}
      </View>
    </>
  );
}

interface FactProps {
  caption: string;
  required?: boolean;
  value: string;
  bold?: boolean;
}

function Fact({ caption, required, value, bold }: FactProps) {
  return (
    <Txt size={14} color="ink2" style={styles.fact}>
      {required ? (
        <Txt size={14} bold color="out">
          *
        </Txt>
      ) : null}
      {caption}
      <Txt bold={bold}>{value}</Txt>
    </Txt>
  );
}

const styles = StyleSheet.create({
  list: { padding: space.m, gap: space.m },
  batch: { gap: space.xs, padding: space.l, borderRadius: radius.group, backgroundColor: colors.field },
  pressed: { backgroundColor: colors.line },
  row: { flexDirection: 'row', gap: space.m },
  fact: { flex: 1 },
});
