import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import type { LucideIcon } from 'lucide-react-native';
import House from 'lucide-react-native/icons/house';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Store from 'lucide-react-native/icons/store';
import User from 'lucide-react-native/icons/user';
import { Pressable, StyleSheet, View } from 'react-native';
import { dispatch, getLoginState, refreshEvent } from '@/core/login';
import type { TabName } from '@/core/nav';
import { alertBox, colors, Txt, useInsets } from '@/core/ui';

const icons: Record<string, LucideIcon> = { 首页: House, 商圈: Store, 应用: LayoutGrid, 我的: User };

export function TabBar({ state, navigation }: BottomTabBarProps) {
  const insets = useInsets();
  const press = (name: string, current: boolean) => {
    if (getLoginState().loginning) {
      alertBox({ title: '正在自动登录，请稍等候！' });
    } else if (!current) {
      dispatch(refreshEvent(name as TabName));
      navigation.navigate(name);
    }
  };
  return (
    <View role="tablist" style={[styles.bar, { paddingBottom: insets.bottom }]}>
      {state.routes.map(({ key, name }, index) => {
        const current = index === state.index;
        const Icon = icons[name] ?? House;
        const color = current ? 'out' : 'ink2';
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={current}
            aria-label={name}
            onPress={() => press(name, current)}
            style={styles.tab}
          >
            <Icon
              size={23}
              strokeWidth={1.8}
              color={colors[color]}
              fill={current && Icon === LayoutGrid ? colors.out : 'none'}
            />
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
