import { Fragment, isValidElement, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { spaced } from './spaced';
import { Txt } from './Txt';
import { useFontScale } from './useFontScale';

/** The caption with its own colon, and what stands after it; with `lines` a longer text ends in an ellipsis. */
export type Fact = readonly [caption: string, value?: ReactNode, lines?: 1];

export interface FactsProps {
  /**
   * Facts of one line share its width, as long as none of them would wrap; a false one is left out, and a line without
   * any takes no room.
   */
  lines: readonly (readonly (Fact | false)[])[];
  size?: 12 | 14 | 15;
  /** Points that a picture at their side takes, with its margin. */
  beside?: number;
}

/** The screen's edges and the group's, at both sides. */
const edges = 40;
const gap = 12;

/** About as wide as it is drawn: a Chinese character is a square, a digit about half of one. */
const widthOf = (text: string, size: number) =>
  [...text].reduce((sum, letter) => sum + (letter > '\u2E7F' ? 1 : /[A-Z]/.test(letter) ? 0.66 : 0.56), 0) *
  size;

interface Marked {
  children?: ReactNode;
  size?: number;
}

/** Of a value that is drawn in letters, also where they are larger than the caption's. */
function valueWidth(value: ReactNode, size: number): number {
  if (Array.isArray(value)) return value.reduce((sum: number, part) => sum + valueWidth(part, size), 0);
  if (isValidElement<Marked>(value)) return valueWidth(value.props.children, value.props.size ?? size);
  return typeof value === 'string' || typeof value === 'number' ? widthOf(`${value}`, size) : 0;
}

/** Captions and values to be read, line by line. */
export function Facts({ lines, size = 14, beside = 0 }: FactsProps) {
  const { width } = useWindowDimensions();
  const { scale } = useFontScale();
  return lines.map((line, index) => {
    const facts = line.filter((fact) => fact !== false);
    if (facts.length === 0) return null;
    const room = (width - edges - beside - gap * (facts.length - 1)) / facts.length;
    const wraps = ([caption, value]: Fact) =>
      (widthOf(caption, size) + valueWidth(value, size)) * scale > room;
    const stacked = facts.some(wraps);
    const texts = facts.map(([caption, value, most], place) => (
      <Txt key={place} size={size} color="ink2" lines={most} style={!stacked && styles.fact}>
        {spaced(caption)}
        <Txt size={size}>{value}</Txt>
      </Txt>
    ));
    if (stacked) return <Fragment key={index}>{texts}</Fragment>;
    return (
      <View key={index} style={styles.line}>
        {texts}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'baseline', gap },
  fact: { flex: 1 },
});
