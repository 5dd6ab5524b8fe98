import { type ComponentType, memo, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnyAction } from '@/core/login';
import type { RouteRow } from '@/core/nav';
import { colors, Refused, Waiting } from '@/core/ui';

type Load = RouteRow['screen'];

const loaded = new Map<Load, ComponentType>();

const fetched = (load: Load) =>
  load().then(({ default: screen }) => {
    loaded.set(load, screen);
    return screen;
  });

/** Fetches the code of screens that the user will want next. */
export function preloadScreens(loads: readonly Load[]): void {
  // Without a network nothing is lost: the screen tries again when it is opened.
  for (const load of loads) fetched(load).catch(() => undefined);
}

/** A screen whose code is fetched when it is first shown; once there, it shows at once. */
export const LazyScreen = memo(function LazyScreen({ load }: { load: Load }) {
  const [Screen, setScreen] = useState(() => loaded.get(load));
  const [failed, setFailed] = useState(false);
  const fetchCode = useCallback(() => {
    setFailed(false);
    fetched(load).then(
      (screen) => setScreen(() => screen),
      (error) => {
        console.warn('screen', error);
        setFailed(true);
      },
    );
  }, [load]);
  useEffect(() => {
    if (!loaded.has(load)) fetchCode();
  }, [load, fetchCode]);
  useAnyAction((action) => {
    if (failed && action.type === 'setOfflineStatus' && action.payload.offlineStatus === 1) fetchCode();
  });
  if (Screen) return <Screen />;
  return (
    <View style={styles.page}>
      {failed ? <Refused text="页面没有加载成功，请检查网络后重试。" onRetry={fetchCode} /> : <Waiting />}
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.ground } });
