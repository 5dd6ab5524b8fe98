import { type RefObject, useLayoutEffect } from 'react';
import type { View, ViewProps } from 'react-native';

/** The browser's own way also keeps the keys of a real keyboard out. */
export function useUntouchable(part: RefObject<View | null>, frozen: boolean): ViewProps | undefined {
  useLayoutEffect(() => {
    const element = part.current as unknown as HTMLElement | null;
    if (!element || !frozen) return;
    const focused = document.activeElement;
    element.inert = true;
    return () => {
      element.inert = false;
      // A frozen part loses the focus. Whoever works with the keys goes on where he was.
      if (focused instanceof HTMLElement && document.activeElement === document.body) focused.focus();
    };
  }, [part, frozen]);
  return undefined;
}
