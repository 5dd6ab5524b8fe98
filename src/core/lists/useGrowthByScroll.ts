import { useCallback, useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

const scrollRest = 150;
/** Within this part of the visible height from the end, a scroll asks for more. */
const nearEnd = 0.5;

/** Grows a list once per scroll of the user, so that a list shorter than the screen does not grow by itself. */
export function useGrowthByScroll(grow: () => void) {
  const offset = useRef(0);
  const grown = useRef(false);
  const rest = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);
  return useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      const down = contentOffset.y > offset.current;
      offset.current = contentOffset.y;
      clearTimeout(rest.current);
      rest.current = setTimeout(() => {
        grown.current = false;
      }, scrollRest);
      const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
      // The end moved away: the same scroll may reach it again.
      if (left > layoutMeasurement.height * nearEnd) grown.current = false;
      else if (down && !grown.current) {
        grown.current = true;
        grow();
      }
    },
    [grow],
  );
}
