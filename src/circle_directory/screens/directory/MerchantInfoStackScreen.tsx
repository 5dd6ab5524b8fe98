/*
 * Registers four screens in one native stack: a list, a record's details, ratings and the
 * publishing form. The stack wraps each of them in ScreenGuard and draws TitleBar as its header.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { ScreenGuard, TitleBar } from '@/core/nav';
import { MerchantRatingsScreen } from '../merchants/MerchantRatingsScreen';
import { MerchantInfoDetailScreen } from './MerchantInfoDetailScreen';
import { MerchantInfoListScreen } from './MerchantInfoListScreen';
import { MerchantInfoPublishScreen } from './MerchantInfoPublishScreen';

const Stack = createNativeStackNavigator();

/** What the company has published about merchants. Others may open one of its screens: `{ screen, params }`. */
export default function MerchantInfoStackScreen() {
  // The ratings screen reads its id from the route parameter `key`; without that parameter, or
  // without any parameters, it gets 0. `paged` is not passed, so its list comes whole.
  return (
    <Stack.Navigator
      screenLayout={({ children }) => <ScreenGuard>{children}</ScreenGuard>}
      screenOptions={{ header: (props) => <TitleBar {...props} /> }}
    >
      <Stack.Screen name="商户信息列表" component={MerchantInfoListScreen} />
      <Stack.Screen name="商户信息详情" component={MerchantInfoDetailScreen} />
      <Stack.Screen name="商户评价信息">
        {({ route }) => (
          <MerchantRatingsScreen id={(route.params as { key?: number } | undefined)?.key ?? 0} />
        )}
      </Stack.Screen>
      <Stack.Screen name="发布商户信息" component={MerchantInfoPublishScreen} />
    </Stack.Navigator>
  );
}
