import { type BottomTabBarProps, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { LucideIcon } from 'lucide-react-native';
import CalendarPlus from 'lucide-react-native/icons/calendar-plus';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ListChecks from 'lucide-react-native/icons/list-checks';
import Stamp from 'lucide-react-native/icons/stamp';
import { Pressable, StyleSheet, View } from 'react-native';
import { type RefreshName, refresh } from '@/core/login';
import { replaceRoute, TitleBar } from '@/core/nav';
import { colors, IconButton, Txt, useInsets } from '@/core/ui';
import { LeaveApprovalScreen, LeaveHistoryScreen } from './LeaveLists';
import { LeaveRequestScreen } from './LeaveRequestScreen';

const Tabs = createBottomTabNavigator();

const icons: Record<string, LucideIcon> = { 请假报休: CalendarPlus, 请假审批: Stamp, 请假记录: ListChecks };

const back = () => (
  <IconButton icon={ChevronLeft} size={26} label="返回" onPress={() => replaceRoute('我的')} />
);

/** Asking for leave, answering the requests of others, and what became of one's own. */
export default function LeaveTabsScreen() {
  return (
    <Tabs.Navigator
      // A step back leaves all three, whichever is shown.
      backBehavior="none"
      tabBar={(props) => <LeaveTabBar {...props} />}
      screenOptions={{ header: (props) => <TitleBar {...props} />, headerLeft: back }}
    >
      <Tabs.Screen name="请假报休" component={LeaveRequestScreen} />
      <Tabs.Screen name="请假审批" component={LeaveApprovalScreen} options={{ title: '审批' }} />
      <Tabs.Screen name="请假记录" component={LeaveHistoryScreen} options={{ title: '请假/报休记录' }} />
    </Tabs.Navigator>
  );
}

function LeaveTabBar({ state, navigation }: BottomTabBarProps) {
  const insets = useInsets();
  return (
    <View role="tablist" style={[styles.bar, { paddingBottom: insets.bottom }]}>
      {state.routes.map(({ key, name }, index) => {
        const current = index === state.index;
        const Icon = icons[name] ?? ListChecks;
        const color = current ? 'out' : 'ink2';
        const press = () => {
          if (current) return;
          refresh(name as RefreshName);
          navigation.navigate(name);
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
            <Icon size={23} strokeWidth={1.8} color={colors[color]} />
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
