import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Group, space, Txt, touch } from '@/core/ui';

interface InfoLine {
  label: string;
  value?: string | number;
  /** After the value. */
  mark?: ReactNode;
}

/** Characters. A longer text stands under its caption; beside it, it would be a narrow, ragged column. */
const longestBeside = 20;

function Line({ label, value = '', mark }: InfoLine) {
  const below = String(value).length > longestBeside;
  return (
    <View style={[styles.line, below && styles.below]}>
      <Txt color="ink2">{label}</Txt>
      <Txt align={below ? 'left' : 'right'} style={!below && styles.beside}>
        {value}
      </Txt>
      {mark}
    </View>
  );
}

/** What the service holds, to be read; lines that do not apply are left out by a false value. */
export function InfoLines({ lines }: { lines: readonly (InfoLine | false)[] }) {
  const shown = lines.filter((line) => line !== false);
  return (
    <Group divided>
      {shown.map((line) => (
        <Line key={line.label} {...line} />
      ))}
    </Group>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.xs,
    minHeight: touch,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  below: { flexDirection: 'column', flexWrap: 'nowrap', alignItems: 'stretch' },
  // On a line of its own where the two don't fit side by side.
  beside: { flexGrow: 1, maxWidth: '100%' },
});
