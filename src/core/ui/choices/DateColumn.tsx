import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { Txt } from '../Txt';
import { colors } from '../theme';
import type { ColumnOption } from './Column';

interface Props {
  options: readonly ColumnOption<number>[];
  value: number;
  onPick: (value: number) => void;
}

const rowHeight = 48;

/** One part of a date. A tap chooses; what is chosen moves to the middle, the first and the last row too. */
export function DateColumn({ options, value, onPick }: Props) {
  const list = useRef<ScrollView>(null);
  const [height, setHeight] = useState(0);
  const opened = useRef(false);
  const place = options.findIndex((option) => option.value === value);
  useEffect(() => {
    if (height === 0) return;
    const animated = opened.current;
    opened.current = true;
    // Phones lay the room at both ends out first.
    const frame = requestAnimationFrame(() => list.current?.scrollTo({ y: place * rowHeight, animated }));
    return () => cancelAnimationFrame(frame);
  }, [height, place]);
  return (
    <ScrollView
      ref={list}
      role="radiogroup"
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={styles.column}
      contentContainerStyle={{ paddingVertical: Math.max(0, (height - rowHeight) / 2) }}
    >
      {options.map((option) => {
        const chosen = option.value === value;
        return (
          <Pressable
            key={option.value}
            role="radio"
            aria-checked={chosen}
            onPress={() => onPick(option.value)}
            style={({ pressed }) => [styles.row, (chosen || pressed) && styles.chosen]}
          >
            <Txt size={16} bold={chosen} color={chosen ? 'accent' : 'ink'} lines={1}>
              {option.label}
            </Txt>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1 },
  row: {
    alignItems: 'center',
    justifyContent: 'center',
    height: rowHeight,
    paddingHorizontal: 2,
    borderBottomWidth: 1,
    borderBottomColor: colors.hairline,
  },
  chosen: { backgroundColor: colors.accentTint },
});
