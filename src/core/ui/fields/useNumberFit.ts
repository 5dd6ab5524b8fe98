import { useState } from 'react';
import type { LayoutChangeEvent, TextStyle } from 'react-native';
import { useFontScale } from '../useFontScale';

/** The width of a bold digit as a part of its size; a point or a dash takes half of it. */
const digitWidth = 0.6;
const smallest = 12;

/** Writes a long number smaller where its field would cut it; the system makes what it is given larger. */
export function useNumberFit(number: string, size: number) {
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  const { scale } = useFontScale();
  const digits = number.length - (number.match(/[.-]/g)?.length ?? 0) / 2;
  const fitting = Math.max(smallest, Math.floor(width / (digits * digitWidth))) / scale;
  const fit: TextStyle | undefined = fitting < size ? { fontSize: fitting } : undefined;
  return { fit, measure: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width) };
}
