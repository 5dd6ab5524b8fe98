import { memo, useCallback, useDeferredValue, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCompanySettings } from '@/core/company';
import { useAnyAction } from '@/core/login';
import { fetchScreen, loadedScreen, preloadNext, type RouteRow } from '@/core/nav';
import { colors, Refused, Waiting } from '@/core/ui';

/** By then a screen has drawn itself and asked for its data. */
export const quietMs = 1500;

/** A screen whose code is fetched when it is first shown; once there, it shows at once and follows the company's settings. */
export const LazyScreen = memo(function LazyScreen({ load }: { load: RouteRow['screen'] }) {
  useCompanySettings();
  const [Screen, setScreen] = useState(() => loadedScreen(load));
  // The frame goes first, and taps are answered while the screen is drawn.
  const Drawn = useDeferredValue(Screen ?? null, null);
  const [failed, setFailed] = useState(false);
  const fetchCode = useCallback(() => {
    setFailed(false);
    fetchScreen(load).then(
      (screen) => setScreen(() => screen),
      (error) => {
        console.warn('screen', error);
        setFailed(true);
      },
    );
  }, [load]);
  useEffect(() => {
    if (!loadedScreen(load)) fetchCode();
  }, [load, fetchCode]);
  const ready = Screen !== undefined;
  useEffect(() => {
    if (!ready) return;
    const quiet = setTimeout(() => preloadNext(load), quietMs);
    return () => clearTimeout(quiet);
  }, [ready, load]);
  useAnyAction((action) => {
    if (failed && action.type === 'setOfflineStatus' && action.payload.offlineStatus === 1) fetchCode();
  });
  if (Drawn) return <Drawn />;
  return (
    <View style={styles.page}>
      {failed ? <Refused text="页面没有加载成功，请检查网络后重试。" onRetry={fetchCode} /> : <Waiting />}
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.ground } });
