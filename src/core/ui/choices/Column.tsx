import Check from 'lucide-react-native/icons/check';
import { lazy, Suspense, useRef } from 'react';
import { Pressable, type PressableProps, ScrollView, StyleSheet, View } from 'react-native';
import type { Choices } from '../../choices';
import { Txt } from '../Txt';
import { colors } from '../theme';

/** The first screen offers short columns only, and does without this code. */
const LongRows = lazy(() => import('./LongRows'));

export interface ColumnOption<Value> {
  label: string;
  value: Value;
  /** A second, smaller line. */
  note?: string;
}

export interface ColumnProps<Value> {
  options: Choices<ColumnOption<Value>>;
  value?: Value;
  label?: string;
  onPick: (value: Value) => void;
}

const rowHeight = 48;
/** In view above the current choice when the column opens. */
const rowsAbove = 2;

/** More than fill any screen. Of such a column only what is in view is drawn, so that it needs a height of its own. */
export const isLong = (options: readonly unknown[]): boolean => options.length > 40;

/** Choices one below the other; a tap chooses. It opens scrolled to the current one. */
export function Column<Value extends string | number>({ options, value, label, onPick }: ColumnProps<Value>) {
  const list = useRef<ScrollView>(null);
  const opened = useRef(false);
  const showCurrent: PressableProps['onLayout'] = ({ nativeEvent }) => {
    if (opened.current) return;
    opened.current = true;
    const y = nativeEvent.layout.y - rowsAbove * rowHeight;
    requestAnimationFrame(() => list.current?.scrollTo({ y, animated: false }));
  };
  const row = (option: ColumnOption<Value>, onLayout?: PressableProps['onLayout']) => (
    <Option
      key={option.value}
      {...option}
      chosen={option.value === value}
      onPress={() => onPick(option.value)}
      onLayout={onLayout}
    />
  );
  if (isLong(options)) {
    const current = options.findIndex((option) => option.value === value);
    return (
      <View role="radiogroup" aria-label={label} style={styles.long}>
        <Suspense>
          <LongRows
            keys={options.map((option) => String(option.value))}
            row={(index) => row(options[index] as ColumnOption<Value>)}
            first={Math.max(0, current - rowsAbove)}
          />
        </Suspense>
      </View>
    );
  }
  return (
    <ScrollView ref={list} role="radiogroup" aria-label={label} style={styles.column}>
      {options.map((option) => row(option, option.value === value ? showCurrent : undefined))}
    </ScrollView>
  );
}

interface OptionProps extends Pick<ColumnOption<unknown>, 'label' | 'note'> {
  chosen: boolean;
  onPress: () => void;
  onLayout?: PressableProps['onLayout'];
}

function Option({ label, note, chosen, onPress, onLayout }: OptionProps) {
  return (
    <Pressable
      role="radio"
      aria-checked={chosen}
      onPress={onPress}
      onLayout={onLayout}
      style={({ pressed }) => [styles.row, (chosen || pressed) && styles.chosen]}
    >
      <View style={styles.label}>
        <Txt size={16} bold={chosen} lines={2}>
          {label}
        </Txt>
        {note ? (
          <Txt size={14} color="ink2">
            {note}
          </Txt>
        ) : null}
      </View>
      {chosen && <Check size={18} strokeWidth={2.4} color={colors.accent} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  long: { flex: 1 },
  column: { flexGrow: 0, flexShrink: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: rowHeight,
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
  },
  chosen: { backgroundColor: colors.field },
  label: { flex: 1 },
});
