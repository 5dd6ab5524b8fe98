import { useState } from 'react';
import type { LayoutChangeEvent, TextStyle } from 'react-native';
import { useFontScale } from '../useFontScale';

/** The width of a bold digit as a part of its size; a point or a dash takes half of it. */
const digitWidth = 0.6;
const smallest = 12;

/** How many digits wide a number is. */
const digitsOf = (number: string) => number.length - (number.match(/[.-]/g)?.length ?? 0) / 2;

/** What a number needs to be read beside its unit; with less, the unit stands below. */
export const neededWidth = (number: string) => Math.ceil(digitsOf(number) * digitWidth * 14);

/** Writes a long number smaller where its field would cut it; the system makes what it is given larger. */
export function useNumberFit(number: string, size: number) {
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  const { scale } = useFontScale();
  const fitting = Math.max(smallest, Math.floor(width / (digitsOf(number) * digitWidth))) / scale;
  const fit: TextStyle | undefined = fitting < size ? { fontSize: fitting } : undefined;
  return { fit, measure: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width) };
}
