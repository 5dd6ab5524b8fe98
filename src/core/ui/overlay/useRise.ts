import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';

const riseMs = 180;
/** Browsers have no native animation and would warn. */
const useNativeDriver = Platform.OS !== 'web';

/** Runs from 0 to 1 while an overlay opens. */
export function useRise(): Animated.Value {
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(shown, { toValue: 1, duration: riseMs, useNativeDriver }).start();
  }, [shown]);
  return shown;
}
