import '@expo/metro-runtime';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { type ComponentType, lazy, Suspense } from 'react';
import { Text } from 'react-native';

const Stack = createNativeStackNavigator();

/** The empty app that the client's first screen is compared with, and behind its own addresses what is measured alone. */
const measured: Record<string, ComponentType> = {
  '/list': lazy(() => import('./LongList')),
  '/import': lazy(() => import('./Import')),
  '/fields': lazy(() => import('./Fields')),
  '/search': lazy(() => import('./Search')),
};

const Empty = () => <Text>空白应用</Text>;

registerRootComponent(() => (
  <NavigationContainer>
    <Suspense>
      <Stack.Navigator>
        <Stack.Screen name="首页" component={measured[window.location.pathname] ?? Empty} />
      </Stack.Navigator>
    </Suspense>
  </NavigationContainer>
));
