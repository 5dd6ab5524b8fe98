import type { LucideIcon } from 'lucide-react-native';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, Group, LoadingBar, space, Txt, touch } from '@/core/ui';
import type { Headline } from '../../../contract';

interface Props {
  icon: LucideIcon;
  title: string;
  /** Undefined until they are there: their room is kept, so that nothing moves from under the user's finger. */
  rows?: readonly (Headline & { open: () => void })[];
  onMore: () => void;
}

const awaited = ['62%', '80%', '50%'] as const;

export function HeadlineGroup({ icon: Icon, title, rows, onMore }: Props) {
  if (rows?.length === 0) return null;
  return (
    <Group>
      <Pressable
        role="button"
        aria-label={`${title} 更多`}
        onPress={onMore}
        style={({ pressed }) => [styles.row, styles.head, pressed && styles.pressed]}
      >
        <Icon size={20} color={colors.accent} />
        <Txt size={16} bold style={styles.title}>
          {title}
        </Txt>
        <View style={styles.more}>
          <Txt size={14} color="ink2">
            更多
          </Txt>
          <ChevronRight size={16} color={colors.ink2} />
        </View>
      </Pressable>
      {!rows && (
        <View role="status" aria-label="请稍等">
          {awaited.map((width) => (
            <View key={width} style={styles.row}>
              <LoadingBar width={width} />
            </View>
          ))}
        </View>
      )}
      {rows?.map(({ id, title: headline, startDate, open }, index) => (
        <Pressable
          key={`${id} ${headline}`}
          role="button"
          onPress={open}
          style={({ pressed }) => [styles.row, index > 0 && styles.divided, pressed && styles.pressed]}
        >
          <Txt lines={1} style={styles.title}>
            {headline}
          </Txt>
          <Txt size={14} color="ink2">
            {startDate}
          </Txt>
        </Pressable>
      ))}
    </Group>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    minHeight: touch,
    paddingHorizontal: space.l,
  },
  head: { gap: space.m, paddingRight: space.m, borderBottomWidth: 1, borderBottomColor: colors.line },
  title: { flex: 1 },
  more: { flexDirection: 'row', alignItems: 'center' },
  divided: { borderTopWidth: 1, borderTopColor: colors.hairline },
  pressed: { backgroundColor: colors.field },
});
