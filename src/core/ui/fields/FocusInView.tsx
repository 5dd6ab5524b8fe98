import { type ReactNode, useCallback, useEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useLatest } from '../../useLatest';
import { type BringIntoView, PageScroll } from '../pageScroll';
import { useKeyboardOverlap } from '../useKeyboardOverlap';
import { focusedInput } from './focusedInput';

const margin = 12;

interface Props {
  /** Scrolls what is inside down by so many points, up when they are negative. */
  scrollBy: (distance: number) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Scrolls the field that is typed in above the keyboard, and any other part on demand. */
export function FocusInView({ scrollBy, style, children }: Props) {
  const area = useRef<View>(null);
  const keyboard = useKeyboardOverlap(area);
  const latest = useLatest(scrollBy);
  const bringIntoView = useCallback<BringIntoView>((part, room = margin) => {
    part.measureInWindow((_x, top, _width, height) => {
      area.current?.measureInWindow((_areaX, areaTop, _areaWidth, areaHeight) => {
        const below = top + height + room - (areaTop + areaHeight);
        const above = areaTop + margin - top;
        if (above > 0) latest.current(-above);
        else if (below > 0) latest.current(below);
      });
    });
  }, []);
  useEffect(() => {
    if (keyboard === 0) return;
    // By then everything around has made room for the keyboard.
    const frame = requestAnimationFrame(() => {
      const input = focusedInput();
      if (input) bringIntoView(input);
    });
    return () => cancelAnimationFrame(frame);
  }, [keyboard, bringIntoView]);
  return (
    <View ref={area} collapsable={false} style={style}>
      <PageScroll value={bringIntoView}>{children}</PageScroll>
    </View>
  );
}
