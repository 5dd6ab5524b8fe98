import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import CalendarPlus from 'lucide-react-native/icons/calendar-plus';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ListChecks from 'lucide-react-native/icons/list-checks';
import Stamp from 'lucide-react-native/icons/stamp';
import { replaceRoute, TitleBar } from '@/core/nav';
import { TabBar, tabIcon } from '@/core/tabs';
import { IconButton } from '@/core/ui';
import { LeaveApprovalScreen, LeaveHistoryScreen } from './LeaveLists';
import { LeaveRequestScreen } from './LeaveRequestScreen';

const Tabs = createBottomTabNavigator();

const back = () => (
  <IconButton icon={ChevronLeft} size={26} label="返回" onPress={() => replaceRoute('我的')} />
);

/** Asking for leave, answering the requests of others, and what became of one's own. */
export default function LeaveTabsScreen() {
  return (
    <Tabs.Navigator
      // A step back leaves all three, whichever is shown.
      backBehavior="none"
      tabBar={(props) => <TabBar {...props} />}
      screenOptions={{ header: (props) => <TitleBar {...props} />, headerLeft: back }}
    >
      <Tabs.Screen
        name="请假报休"
        component={LeaveRequestScreen}
        options={{ tabBarIcon: tabIcon(CalendarPlus) }}
      />
      <Tabs.Screen
        name="请假审批"
        component={LeaveApprovalScreen}
        options={{ title: '审批', tabBarIcon: tabIcon(Stamp) }}
      />
      <Tabs.Screen
        name="请假记录"
        component={LeaveHistoryScreen}
        options={{ title: '请假/报休记录', tabBarIcon: tabIcon(ListChecks) }}
      />
    </Tabs.Navigator>
  );
}
