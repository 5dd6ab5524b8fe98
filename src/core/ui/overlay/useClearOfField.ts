import { useLayoutEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { focusedInput } from '../fields/focusedInput';

/** A field's caption and a little air above its input. */
const aboveInput = 32;
const belowInput = 12;
const lineOfWords = 38;

/** How far above the window's lower end a message stands: as usual, or above the field in use if it would cover it. */
export function useClearOfField(message: unknown, usual: number): number {
  const { height: window } = useWindowDimensions();
  const [bottom, setBottom] = useState(usual);
  useLayoutEffect(() => {
    setBottom(usual);
    if (!message) return;
    focusedInput()?.measureInWindow((_x, top, _width, height) => {
      const over = window - top + aboveInput;
      const under = window - top - height - belowInput;
      if (usual < over && usual + lineOfWords > under) setBottom(over);
    });
  }, [message, usual, window]);
  return bottom;
}
