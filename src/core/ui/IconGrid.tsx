import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Badge } from './Badge';
import { Txt } from './Txt';
import { colors, radius, space } from './theme';
import { useFontScale, useRoomForThree } from './useFontScale';

export interface IconGridItem {
  key: string;
  label: string;
  icon?: ReactNode;
  badge?: number;
  /** Set in grids that the user chooses from: a mark says whether a press adds or removes. */
  chosen?: boolean;
  onPress?: () => void;
}

interface Props {
  items: readonly IconGridItem[];
  columns?: number;
}

export function IconGrid({ items, columns: usual = 4 }: Props) {
  const { large } = useFontScale();
  const columns = useRoomForThree() ? usual : Math.min(usual, 3);
  return (
    <View style={styles.grid}>
      {items.map(({ key, label, icon, badge, chosen, onPress }) => (
        <Pressable
          key={key}
          role={chosen === undefined ? 'button' : 'checkbox'}
          aria-checked={chosen}
          aria-label={badge ? `${label} ${badge}` : label}
          disabled={!onPress}
          onPress={onPress}
          style={({ pressed }) => [styles.item, { width: `${100 / columns}%` }, pressed && styles.pressed]}
        >
          <View>
            {icon}
            {badge ? (
              <View style={styles.badge}>
                <Badge count={badge} />
              </View>
            ) : null}
            {chosen !== undefined && <ChoiceMark chosen={chosen} />}
          </View>
          <Txt
            size={12}
            align="center"
            lines={2}
            style={[
              styles.label,
              label.length === (large ? 6 : 7) && styles.long,
              label.length > 6 && large && styles.broken,
            ]}
          >
            {label}
          </Txt>
        </Pressable>
      ))}
    </View>
  );
}

function ChoiceMark({ chosen }: { chosen: boolean }) {
  const Icon = chosen ? Minus : Plus;
  return (
    <View style={[styles.mark, { backgroundColor: chosen ? colors.out : colors.accent }]}>
      <Icon size={12} strokeWidth={3} color={colors.white} />
    </View>
  );
}

const styles = StyleSheet.create({
  /** Seven signs, or six large ones, fill a cell of the narrowest phones; so they keep apart from the next label. */
  long: { letterSpacing: -0.5 },
  /** Longer ones break. */
  broken: { paddingHorizontal: space.xs },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.xs, paddingBottom: space.s },
  item: { alignItems: 'center', minHeight: 82, paddingTop: 5, borderRadius: radius.button },
  pressed: { backgroundColor: colors.field },
  badge: { position: 'absolute', top: -6, left: 30 },
  mark: {
    position: 'absolute',
    top: -5,
    right: -7,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.group,
    borderRadius: 10,
  },
  label: { marginTop: 6 },
});
