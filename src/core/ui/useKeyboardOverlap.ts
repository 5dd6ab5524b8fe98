import { type RefObject, useEffect, useState } from 'react';
import { Keyboard, type View } from 'react-native';

/** By then a keyboard that belonged to what lies below has gone. */
const settleMs = 350;

/**
 * How much of the view's lower end the keyboard covers. It is measured, because some phones make the
 * window smaller for the keyboard and others lay the keyboard over it.
 */
export function useKeyboardOverlap(view: RefObject<View | null>): number {
  const [overlap, setOverlap] = useState(0);
  useEffect(() => {
    const measure = (top: number) =>
      view.current?.measureInWindow((_x, y, _width, height) => setOverlap(Math.max(0, y + height - top)));
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
      measure(endCoordinates.screenY),
    );
    const hidden = Keyboard.addListener('keyboardDidHide', () => setOverlap(0));
    // Android tells nothing new when the keyboard stays up for the first field of a sheet. Browsers have no such question.
    const settled = setTimeout(() => {
      const keyboard = Keyboard.metrics?.();
      if (keyboard) measure(keyboard.screenY);
    }, settleMs);
    return () => {
      shown.remove();
      hidden.remove();
      clearTimeout(settled);
    };
  }, [view]);
  return overlap;
}
