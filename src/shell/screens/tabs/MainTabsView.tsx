import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { TitleBar } from '@/core/nav';
import { guardedScreen } from '../frame/guardedScreen';
import { LazyScreen } from '../frame/LazyScreen';
import { HomeTabScreen } from './home/HomeTabScreen';
import { TabBar } from './TabBar';
import { usePreloads } from './usePreloads';

const Tabs = createBottomTabNavigator();

const loadCircle = () => import('./circle/CircleTabScreen');
const loadApps = () => import('./apps/AppsTabScreen');
const loadMine = () => import('./mine/MineTabScreen');

const otherTabs = [loadApps, loadMine, loadCircle];

export default function MainTabsView() {
  usePreloads(otherTabs);
  return (
    <Tabs.Navigator
      tabBar={(props) => <TabBar {...props} />}
      screenLayout={guardedScreen}
      screenOptions={{ header: (props) => <TitleBar {...props} /> }}
    >
      <Tabs.Screen name="首页" component={HomeTabScreen} options={{ headerShown: false }} />
      <Tabs.Screen name="商圈">{() => <LazyScreen load={loadCircle} />}</Tabs.Screen>
      <Tabs.Screen name="应用">{() => <LazyScreen load={loadApps} />}</Tabs.Screen>
      <Tabs.Screen name="我的" options={{ headerShown: false }}>
        {() => <LazyScreen load={loadMine} />}
      </Tabs.Screen>
    </Tabs.Navigator>
  );
}
