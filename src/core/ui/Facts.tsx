import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { spaced } from './spaced';
import { Txt } from './Txt';
import { useFontScale } from './useFontScale';

/** The caption with its own colon, and what stands after it. */
export type Fact = readonly [caption: string, value?: ReactNode];

export interface FactsProps {
  /** Facts of one line share its width; a false one is left out, and a line without any takes no room. */
  lines: readonly (readonly (Fact | false)[])[];
  size?: 12 | 14 | 15;
}

/** Captions and values to be read, line by line. */
export function Facts({ lines, size = 14 }: FactsProps) {
  const { large: stacked } = useFontScale();
  return lines.map((line, index) => {
    const facts = line.filter((fact) => fact !== false);
    if (facts.length === 0) return null;
    return (
      <View key={index} style={!stacked && styles.line}>
        {facts.map(([caption, value], place) => (
          <Txt key={place} size={size} color="ink2" style={!stacked && styles.fact}>
            {spaced(caption)}
            <Txt size={size}>{value}</Txt>
          </Txt>
        ))}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12 },
  fact: { flex: 1 },
});
