import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import House from 'lucide-react-native/icons/house';
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import Store from 'lucide-react-native/icons/store';
import User from 'lucide-react-native/icons/user';
import { getLoginState } from '@/core/login';
import { TitleBar } from '@/core/nav';
import { TabBar, tabIcon } from '@/core/tabs';
import { alertBox } from '@/core/ui';
import { guardedScreen } from '../frame/guardedScreen';
import { LazyScreen } from '../frame/LazyScreen';
import { HomeTabScreen } from './home/HomeTabScreen';
import { usePreloads } from './usePreloads';

const Tabs = createBottomTabNavigator();

const loadCircle = () => import('./circle/CircleTabScreen');
const loadApps = () => import('./apps/AppsTabScreen');
const loadMine = () => import('./mine/MineTabScreen');

const otherTabs = [loadApps, loadMine, loadCircle];

function waitForSignIn(press: { preventDefault: () => void }): void {
  if (!getLoginState().loginning) return;
  press.preventDefault();
  alertBox({ title: '正在自动登录，请稍等候！' });
}

export default function MainTabsView() {
  usePreloads(otherTabs);
  return (
    <Tabs.Navigator
      tabBar={(props) => <TabBar {...props} />}
      screenLayout={guardedScreen}
      screenListeners={{ tabPress: waitForSignIn }}
      screenOptions={{ header: (props) => <TitleBar {...props} /> }}
    >
      <Tabs.Screen
        name="首页"
        component={HomeTabScreen}
        options={{ headerShown: false, tabBarIcon: tabIcon(House) }}
      />
      <Tabs.Screen name="商圈" options={{ tabBarIcon: tabIcon(Store) }}>
        {() => <LazyScreen load={loadCircle} />}
      </Tabs.Screen>
      <Tabs.Screen
        name="应用"
        options={{
          tabBarIcon: ({ focused, color, size }) => (
            <LayoutGrid size={size} strokeWidth={1.8} color={color} fill={focused ? color : 'none'} />
          ),
        }}
      >
        {() => <LazyScreen load={loadApps} />}
      </Tabs.Screen>
      <Tabs.Screen name="我的" options={{ headerShown: false, tabBarIcon: tabIcon(User) }}>
        {() => <LazyScreen load={loadMine} />}
      </Tabs.Screen>
    </Tabs.Navigator>
  );
}
