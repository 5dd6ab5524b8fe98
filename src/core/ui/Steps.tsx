import Check from 'lucide-react-native/icons/check';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Txt } from './Txt';
import { colors, space } from './theme';

interface Step {
  title: string;
  /** Beside the title. */
  right?: ReactNode;
  done: boolean;
  lines: readonly string[];
}

/** What happens one after the other, from top to bottom. */
export function Steps({ steps }: { steps: readonly Step[] }) {
  return steps.map(({ title, right, done, lines }, index) => (
    <View key={title} style={styles.step}>
      <View style={styles.rail}>
        <View style={[styles.mark, done && styles.done]}>
          {done && <Check size={12} strokeWidth={3} color={colors.white} />}
        </View>
        {index < steps.length - 1 && <View style={styles.line} />}
      </View>
      <View style={styles.text}>
        <View style={styles.head}>
          <Txt bold color={done ? 'ink' : 'ink2'} style={styles.title}>
            {title}
          </Txt>
          {right}
        </View>
        {lines.map((line) => (
          <Txt key={line} size={14} color="ink2">
            {line}
          </Txt>
        ))}
      </View>
    </View>
  ));
}

const side = 20;

const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: space.m },
  rail: { alignItems: 'center' },
  mark: {
    width: side,
    height: side,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: side / 2,
    borderWidth: 2,
    borderColor: colors.rule,
  },
  done: { borderColor: colors.in, backgroundColor: colors.in },
  line: { flex: 1, width: 2, backgroundColor: colors.line },
  text: { flex: 1, paddingBottom: space.xl },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  title: { flexShrink: 1 },
});
