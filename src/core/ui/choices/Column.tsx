import { FlashList } from '@shopify/flash-list';
import Check from 'lucide-react-native/icons/check';
import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { Choices } from '../../choices';
import { Txt } from '../Txt';
import { colors } from '../theme';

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
/** More than fill any screen: only those in view are drawn. */
export const manyOptions = 40;

/** Choices one below the other; a tap chooses. It opens scrolled to the current one. */
export function Column<Value extends string | number>({ options, value, label, onPick }: ColumnProps<Value>) {
  const list = useRef<ScrollView>(null);
  const opened = useRef(false);
  const showCurrent = (top: number) => {
    if (opened.current) return;
    opened.current = true;
    requestAnimationFrame(() => list.current?.scrollTo({ y: top - 2 * rowHeight, animated: false }));
  };
  const row = (option: ColumnOption<Value>) => {
    const chosen = option.value === value;
    return (
      <Pressable
        key={option.value}
        role="radio"
        aria-checked={chosen}
        onPress={() => onPick(option.value)}
        onLayout={chosen ? ({ nativeEvent }) => showCurrent(nativeEvent.layout.y) : undefined}
        style={({ pressed }) => [styles.row, (chosen || pressed) && styles.chosen]}
      >
        <View style={styles.label}>
          <Txt size={16} bold={chosen} lines={2}>
            {option.label}
          </Txt>
          {option.note ? (
            <Txt size={14} color="ink2">
              {option.note}
            </Txt>
          ) : null}
        </View>
        {chosen && <Check size={18} strokeWidth={2.4} color={colors.accent} />}
      </Pressable>
    );
  };
  if (options.length > manyOptions) {
    const current = options.findIndex((option) => option.value === value);
    return (
      <View role="radiogroup" aria-label={label} style={styles.many}>
        <FlashList
          data={options}
          initialScrollIndex={current > 2 ? current - 2 : undefined}
          keyExtractor={(option) => String(option.value)}
          renderItem={({ item }) => row(item)}
        />
      </View>
    );
  }
  return (
    <ScrollView ref={list} role="radiogroup" aria-label={label} style={styles.column}>
      {options.map(row)}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  many: { flex: 1 },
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
