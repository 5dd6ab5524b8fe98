import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';
import { useLatest } from '../../useLatest';
import { colors } from '../theme';
import { followPull, pullDepth } from './followPull';

const size = 36;

/** Browsers have no such gesture of their own. The scrolling view, its child, stays in place; only a sign comes down. */
export function PullRefresh({ refreshing, onRefresh, style, children }: RefreshControlProps) {
  const area = useRef<View>(null);
  const [depth, setDepth] = useState(0);
  const latest = useLatest({ refreshing, onRefresh });

  useEffect(() => {
    const element = area.current as unknown as HTMLElement | null;
    if (!element) return;
    return followPull(element, {
      follow: (reached) => !latest.current.refreshing && setDepth(reached),
      release: (reached) => {
        setDepth(0);
        if (reached === pullDepth && !latest.current.refreshing) latest.current.onRefresh?.();
      },
    });
  }, []);

  const shown = refreshing ? pullDepth : depth;
  return (
    <View ref={area} style={[style, styles.area]}>
      {children}
      {shown > 0 && (
        <View role="status" aria-label="请稍等" style={[styles.sign, { top: shown - size }]}>
          <ActivityIndicator
            size={20}
            color={colors.accent}
            animating={shown === pullDepth}
            hidesWhenStopped={false}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { overflow: 'hidden' },
  sign: {
    position: 'absolute',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: size,
    height: size,
    borderRadius: size / 2,
    borderWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.group,
    pointerEvents: 'none',
  },
});
