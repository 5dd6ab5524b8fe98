import { Pressable, StyleSheet, View } from 'react-native';
import { Caption } from '../Caption';
import { Txt } from '../Txt';
import { colors, space, touch } from '../theme';
import type { ColumnOption } from './Column';

interface Props<Value> {
  label: string;
  required?: boolean;
  options: readonly ColumnOption<Value>[];
  value?: Value;
  onChange: (value: Value) => void;
}

/** One row of a form: caption left, a few choices side by side at the right. */
export function RadioRow<Value extends string | number>({
  label,
  required,
  options,
  value,
  onChange,
}: Props<Value>) {
  return (
    <View style={styles.row}>
      <View style={styles.caption}>
        <Caption text={label} required={required} />
      </View>
      <View role="radiogroup" aria-label={label} style={styles.options}>
        {options.map((option) => {
          const chosen = option.value === value;
          return (
            <Pressable
              key={option.value}
              role="radio"
              aria-label={option.label}
              aria-checked={chosen}
              onPress={() => onChange(option.value)}
              style={styles.option}
            >
              <View style={[styles.ring, chosen && styles.chosen]}>
                {chosen && <View style={styles.dot} />}
              </View>
              <Txt bold={chosen}>{option.label}</Txt>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.m,
    minHeight: touch,
    paddingHorizontal: space.l,
  },
  caption: { flexShrink: 1 },
  options: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xl, marginLeft: 'auto' },
  option: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: touch },
  ring: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: colors.boxEdge,
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosen: { borderColor: colors.accent },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.accent },
});
