import { type RefObject, useEffect } from 'react';
import { Keyboard, type View, type ViewProps } from 'react-native';

const untouchable: ViewProps = {
  pointerEvents: 'none',
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
};

/** While it is frozen, nothing in this part of the screen can be pressed or typed into. */
export function useUntouchable(_part: RefObject<View | null>, frozen: boolean): ViewProps | undefined {
  useEffect(() => {
    if (frozen) Keyboard.dismiss();
  }, [frozen]);
  return frozen ? untouchable : undefined;
}
