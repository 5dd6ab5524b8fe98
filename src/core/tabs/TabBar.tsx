import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import type { LucideIcon } from 'lucide-react-native';
import { Pressable, StyleSheet, View } from 'react-native';
import { type RefreshName, refresh } from '../refresh';
import { colors, Txt, useInsets } from '../ui';

interface IconProps {
  color: string;
  size: number;
}

/** The `tabBarIcon` of a screen above the bar. */
export const tabIcon =
  (Icon: LucideIcon) =>
  ({ color, size }: IconProps) => <Icon strokeWidth={1.8} color={color} size={size} />;

/** The bar under screens that stand side by side. A listener to `tabPress` can keep the user where he is. */
export function TabBar({ state, descriptors, navigation }: BottomTabBarProps) {
  const insets = useInsets();
  return (
    <View role="tablist" style={[styles.bar, { paddingBottom: insets.bottom }]}>
      {state.routes.map(({ key, name }, index) => {
        const current = index === state.index;
        const color = current ? 'out' : 'ink2';
        const press = () => {
          const pressed = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
          if (current || pressed.defaultPrevented) return;
          navigation.navigate(name);
          // Last: a tab that is refreshed may open the sign-in, and a change of tabs would close it.
          refresh(name as RefreshName);
        };
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={current}
            aria-label={name}
            onPress={press}
            style={styles.tab}
          >
            {descriptors[key]?.options.tabBarIcon?.({ focused: current, color: colors[color], size: 23 })}
            <Txt size={12} bold={current} color={color}>
              {name}
            </Txt>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: colors.group,
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
  tab: { flex: 1, minHeight: 55, alignItems: 'center', justifyContent: 'center', gap: 2 },
});
