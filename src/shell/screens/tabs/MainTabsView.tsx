import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { guardedScreen } from '../frame/guardedScreen';
import { LazyScreen, preloadScreens } from '../frame/LazyScreen';
import { TitleBar } from '../frame/TitleBar';
import { HomeTabScreen } from './home/HomeTabScreen';
import { TabBar } from './TabBar';

const Tabs = createBottomTabNavigator();

const loadCircle = () => import('./circle/CircleTabScreen');
const loadApps = () => import('./apps/AppsTabScreen');
const loadMine = () => import('./mine/MineTabScreen');

/** By then the home tab has drawn itself and asked for its data. */
const quietMs = 1500;

export default function MainTabsView() {
  useEffect(() => {
    const quiet = setTimeout(() => preloadScreens([loadCircle, loadApps, loadMine]), quietMs);
    return () => clearTimeout(quiet);
  }, []);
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
