import X from 'lucide-react-native/icons/x';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { colors, IconButton, Sheet, Txt } from '@/core/ui';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { getPromotionNote } from '../rules/lines/lineLabels';

export type Match = Partial<GoodsLine> & { name?: string };

interface Props<Row> {
  barcode: string;
  matches: readonly Row[];
  onPick: (row: Row) => void;
  onClose: () => void;
}

/** Several goods share the barcode: the user names the one he holds. */
export function MatchSheet<Row extends Match>({ barcode, matches, onPick, onClose }: Props<Row>) {
  return (
    <Sheet
      visible
      // A tap beside the sheet is too easily made while aiming the camera.
      onClose={() => {}}
      onBack={onClose}
    >
      <View style={styles.head}>
        <Txt size={16} bold role="heading" style={styles.title}>
          {`选择条码：${barcode} 的记录`}
        </Txt>
        <IconButton icon={X} label="关闭" onPress={onClose} />
      </View>
      <ScrollView>
        {matches.map((row, index) => (
          <Pressable
            key={index}
            role="button"
            onPress={() => onPick(row)}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            <Txt>
              {`${index + 1}. ${row.goodsName || row.name || ''}`}
              {/* The sizes and offers of one goods often share its name too. */}
              <Txt size={12} color="ink2">{` ${getPromotionNote(row)}${row.norms ?? ''}`}</Txt>
            </Txt>
          </Pressable>
        ))}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 49,
    paddingLeft: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  title: { flex: 1 },
  row: {
    minHeight: 54,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
  },
  pressed: { backgroundColor: colors.field },
});
