import { type RefObject, useEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  TextInput,
  type View,
} from 'react-native';

const margin = 12;

/** Scrolls the field that is typed in above the keyboard. Returns what follows the scrolling. */
export function useFocusedInView(
  area: RefObject<View | null>,
  scroll: RefObject<ScrollView | null>,
  keyboard: number,
) {
  const offset = useRef(0);
  useEffect(() => {
    const input = keyboard > 0 ? TextInput.State.currentlyFocusedInput() : null;
    input?.measureInWindow((_x, inputTop, _width, inputHeight) => {
      area.current?.measureInWindow((_areaX, top, _areaWidth, height) => {
        const hidden = inputTop + inputHeight + margin - (top + height);
        if (hidden > 0) scroll.current?.scrollTo({ y: offset.current + hidden });
      });
    });
  }, [area, scroll, keyboard]);
  return ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y;
  };
}
