import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Badge } from './Badge';
import { Txt } from './Txt';
import { colors, radius, space } from './theme';

export interface IconGridItem {
  key: string;
  label: string;
  icon?: ReactNode;
  badge?: number;
  onPress?: () => void;
}

export interface IconGridProps {
  items: readonly IconGridItem[];
  columns?: number;
}

export function IconGrid({ items, columns = 4 }: IconGridProps) {
  return (
    <View style={styles.grid}>
      {items.map(({ key, label, icon, badge, onPress }) => (
        <Pressable
          key={key}
          role="button"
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
          </View>
          <Txt size={12} align="center" lines={2} style={styles.label}>
            {label}
          </Txt>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.xs, paddingBottom: space.s },
  item: { alignItems: 'center', minHeight: 82, paddingTop: 5, borderRadius: radius.button },
  pressed: { backgroundColor: colors.field },
  badge: { position: 'absolute', top: -6, left: 30 },
  label: { marginTop: 6 },
});
