import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { dispatch, setOfflineStatus } from '@/core/login';
import { TitleBar, tabsRoute } from '@/core/nav';
import { watchNetwork } from '@/core/ports/network';
import { registerShare } from '@/core/ports/share';
import { developmentRoutes } from '../developmentRoutes';
import { routeTable } from '../routeTable';
import { guardedScreen } from './frame/guardedScreen';
import { LazyScreen } from './frame/LazyScreen';
import MainTabsView from './tabs/MainTabsView';

const Stack = createNativeStackNavigator();

/** Every screen of the client, under its route's name. */
export function MainStackNavigator() {
  useEffect(() => {
    registerShare().catch((error) => console.warn('share', error));
    return watchNetwork((connected) => dispatch(setOfflineStatus(connected ? 1 : 0)));
  }, []);
  return (
    <Stack.Navigator
      initialRouteName={tabsRoute}
      screenLayout={guardedScreen}
      screenOptions={{ header: (props) => <TitleBar {...props} /> }}
    >
      {[...routeTable, ...developmentRoutes].map(({ name, title = name, header, screen }) => (
        <Stack.Screen key={name} name={name} options={{ title, headerShown: header !== false }}>
          {() => (name === tabsRoute ? <MainTabsView /> : <LazyScreen load={screen} />)}
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
}
