import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { TitleBar } from '@/core/nav';
import { routeTable } from '../../routeTable';
import { LazyScreen } from '../frame/LazyScreen';
import { ConsentHomeScreen } from './ConsentHomeScreen';

const Stack = createNativeStackNavigator();

const readable = ['协议与隐私', '用户协议', '隐私政策'];

export function ConsentStackNavigator() {
  return (
    <Stack.Navigator initialRouteName="首页" screenOptions={{ header: (props) => <TitleBar {...props} /> }}>
      <Stack.Screen name="首页" component={ConsentHomeScreen} options={{ title: 'Brisvane' }} />
      {routeTable
        .filter(({ name }) => readable.includes(name))
        .map(({ name, screen }) => (
          <Stack.Screen key={name} name={name}>
            {() => <LazyScreen load={screen} />}
          </Stack.Screen>
        ))}
    </Stack.Navigator>
  );
}
