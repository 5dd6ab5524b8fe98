import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useMemo } from 'react';
import { toJson } from '@/core/json';
import { dispatch, setOfflineStatus } from '@/core/login';
import { type RouteRow, TitleBar, tabsRoute } from '@/core/nav';
import { watchNetwork } from '@/core/ports/network';
import { registerShare } from '@/core/ports/share';
import { developmentRoutes } from '../developmentRoutes';
import { routeTable } from '../routeTable';
import { guardedScreen } from './frame/guardedScreen';
import { LazyScreen } from './frame/LazyScreen';
import MainTabsView from './tabs/MainTabsView';

const Stack = createNativeStackNavigator();

/**
 * A route that is opened again with other parameters, while it is on the stack, starts anew: nothing that was typed or
 * loaded for one record may stand under another.
 */
function OpenedScreen({ load, params }: { load: RouteRow['screen']; params?: object }) {
  const opened = useMemo(() => toJson(params ?? null), [params]);
  return <LazyScreen key={opened} load={load} />;
}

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
          {({ route }) =>
            name === tabsRoute ? <MainTabsView /> : <OpenedScreen load={screen} params={route.params} />
          }
        </Stack.Screen>
      ))}
    </Stack.Navigator>
  );
}
