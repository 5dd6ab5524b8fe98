import { useState } from 'react';
import type { LayoutChangeEvent, TextStyle } from 'react-native';

/** The width of a bold digit as a part of its size; a point takes half of it. */
const digitWidth = 0.6;
const smallest = 12;

/** Writes a long number smaller where its field would cut it. */
export function useNumberFit(number: string, size: number) {
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  const digits = number.length - (number.includes('.') ? 0.5 : 0);
  const fitting = Math.floor(width / (digits * digitWidth));
  const fit: TextStyle | undefined = fitting < size ? { fontSize: Math.max(smallest, fitting) } : undefined;
  return { fit, measure: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width) };
}
