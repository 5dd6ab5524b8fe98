import { useCallback, useEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { GrowingList } from './useGrowingList';

const scrollRest = 150;
/** Within this part of the visible height from the end, a scroll asks for more. */
const nearEnd = 0.5;

type Growing = Pick<GrowingList<unknown>, 'rows' | 'size' | 'more' | 'question' | 'grow'>;

/**
 * Grows a list once per scroll of the user to its end, and by itself as long as its end is in view after a load: there is
 * nothing to scroll yet.
 */
export function useGrowthAtEnd({ rows, size, more, question, grow }: Growing) {
  const offset = useRef(0);
  const grown = useRef(false);
  const rest = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);
  const onScroll = useCallback(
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

  /** What the list held when it last grew by itself: it goes on only while more rows come. */
  const filled = useRef({ question, rows: 0 });
  const onEndReached = () => {
    const came = filled.current.question !== question || rows.length > filled.current.rows;
    if (!came || !(more || rows.length >= size)) return;
    filled.current = { question, rows: rows.length };
    grow();
  };
  return { onScroll, onEndReached, onEndReachedThreshold: 0 };
}
