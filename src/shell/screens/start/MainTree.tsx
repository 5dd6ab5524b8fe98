import { NavigationContainer } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { LoginProvider } from '@/core/login';
import { forgetScreens, linking, navigationRef } from '@/core/nav';
import { startSending } from '@/core/pickers';
import { ofOneUser } from '@/core/storage';
import { colors, OfflineStrip, useInsets } from '@/core/ui';
import { displayPhotos } from '@/display';
import { visitPhotos } from '@/field_work';
import { MainStackNavigator } from '../MainStackNavigator';
import { navigationTheme } from './navigationTheme';
import { useNetworkWatch } from './useNetworkWatch';

// Here, since a module runs when something of it is first used, and this one always is.
ofOneUser(forgetScreens);

/** The signed-in application. */
export function MainTree() {
  const usable = useNetworkWatch();
  const insets = useInsets();
  useEffect(() => startSending([...displayPhotos, ...visitPhotos]), []);
  return (
    <LoginProvider>
      {!usable && (
        <View style={[styles.strip, { paddingTop: insets.top }]}>
          <OfflineStrip />
        </View>
      )}
      {/* The strip has taken the room of the status bar from the screens below it. */}
      <SafeAreaInsetsContext.Provider value={usable ? insets : { ...insets, top: 0 }}>
        <NavigationContainer ref={navigationRef} linking={linking} theme={navigationTheme}>
          <MainStackNavigator />
        </NavigationContainer>
      </SafeAreaInsetsContext.Provider>
    </LoginProvider>
  );
}

const styles = StyleSheet.create({ strip: { backgroundColor: colors.warnTint } });
