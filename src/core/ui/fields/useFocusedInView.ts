import { type RefObject, useCallback, useEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  TextInput,
  type View,
} from 'react-native';
import type { BringIntoView } from '../pageScroll';

const margin = 12;

/** Scrolls the field that is typed in above the keyboard, and any other part of the page on demand. */
export function useFocusedInView(
  area: RefObject<View | null>,
  scroll: RefObject<ScrollView | null>,
  keyboard: number,
) {
  const offset = useRef(0);
  const bringIntoView = useCallback<BringIntoView>(
    (part, room = margin) => {
      part.measureInWindow((_x, top, _width, height) => {
        area.current?.measureInWindow((_areaX, areaTop, _areaWidth, areaHeight) => {
          const below = top + height + room - (areaTop + areaHeight);
          const above = areaTop + margin - top;
          if (above > 0) scroll.current?.scrollTo({ y: Math.max(0, offset.current - above) });
          else if (below > 0) scroll.current?.scrollTo({ y: offset.current + below });
        });
      });
    },
    [area, scroll],
  );
  useEffect(() => {
    const input = keyboard > 0 ? TextInput.State.currentlyFocusedInput() : null;
    if (input) bringIntoView(input);
  }, [keyboard, bringIntoView]);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  };
  return { onScroll, bringIntoView };
}
