import CircleCheck from 'lucide-react-native/icons/circle-check';
import Trash2 from 'lucide-react-native/icons/trash-2';
import { Pressable, StyleSheet, View } from 'react-native';
import { card, colors, type Fact, Facts, Figure, IconButton, space, Txt } from '@/core/ui';

interface Props {
  /** The place in its list, where keepers call lines by it. */
  number?: number;
  line: {
    goodsName?: string | null;
    packNorms?: string | null;
    produceDate?: string | null;
    batch?: string | null;
  };
  facts: readonly (readonly (Fact | false)[])[];
  count: { caption: string; text: string; missing?: boolean };
  /** Chosen or not, on cards that can be. */
  chosen?: boolean;
  onPress?: () => void;
  onRemove?: () => void;
}

/** Goods of one production date and batch, with what was counted of them. */
export function CountCard({ number, line, facts, count, chosen, onPress, onRemove }: Props) {
  const { goodsName, packNorms, produceDate, batch } = line;
  const dated = [
    Boolean(produceDate) && (['日期:', produceDate] as const),
    Boolean(batch) && (['批次:', batch] as const),
  ];
  return (
    <View style={[card.frame, styles.card, chosen && card.selected]}>
      <Pressable
        role={onPress && (chosen === undefined ? 'button' : 'checkbox')}
        aria-checked={onPress && chosen}
        disabled={!onPress}
        onPress={onPress}
        style={({ pressed }) => [styles.content, pressed && card.pressed]}
      >
        <View style={styles.head}>
          <Txt size={15} bold lines={3} style={styles.name}>
            {number ? <Txt size={12} color="ink2">{`${number}. `}</Txt> : null}
            {goodsName}
            {packNorms ? ` (${packNorms})` : ''}
          </Txt>
          {chosen ? <CircleCheck size={20} color={colors.accent} /> : null}
        </View>
        <Facts size={12} lines={[...facts, dated]} />
        <Figure caption={count.caption} value={count.text} size={17} color={count.missing ? 'warn' : 'ink'} />
      </Pressable>
      {onRemove ? (
        <IconButton icon={Trash2} label={`删除 ${goodsName ?? ''}`} color="out" onPress={onRemove} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    overflow: 'hidden',
  },
  content: { flex: 1, gap: 3, paddingHorizontal: 10, paddingVertical: space.m },
  head: { flexDirection: 'row', gap: space.m },
  name: { flex: 1 },
});
