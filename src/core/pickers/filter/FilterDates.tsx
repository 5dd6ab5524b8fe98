/*
 * Draws a field for the start date, and one for the end where a range is wanted, with a single
 * `DatePicker` serving both. The dates belong to the caller: they come in through `shown` and
 * changes leave through `onPick` and `onClear`. The only state here is which field is being
 * picked, and it decides the picker's title, its value and where the picked date goes.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import CircleX from 'lucide-react-native/icons/circle-x';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type DateMode, DatePicker, Field } from '../../ui';

interface Props {
  mode: DateMode;
  /** Start and end; the end only where a range is wanted. */
  range: boolean;
  /**
   * Start at place 0, end at place 1; a missing place reads as the empty text.
   */
  shown: readonly string[];
  clear: boolean;
  onPick: (which: 'start' | 'end', date: string) => void;
  onClear: (which: 'start' | 'end') => void;
}

const names = { start: '开始时间', end: '结束时间' } as const;

/** The right side of a date tab. */
export function FilterDates({ mode, range, shown, clear, onPick, onClear }: Props) {
  // Undefined means that the picker is closed.
  const [picking, setPicking] = useState<'start' | 'end'>();
  const [start = '', end = ''] = shown;
  // Without a range the `end` key is left out, so the loop below draws one field.
  const dates = range ? ({ start, end } as const) : ({ start } as const);
  return (
    <View style={styles.area}>
      {Object.entries(dates).map(([name, value]) => {
        // `Object.entries` widens the keys to string; the cast restores the two names.
        const which = name as 'start' | 'end';
        return (
          <Field
            key={which}
            label={names[which]}
            value={value}
            placeholder="请选择"
            onPress={() => setPicking(which)}
            right={
              clear && value
                ? { icon: CircleX, label: `清除${names[which]}`, onPress: () => onClear(which) }
                : { icon: CalendarDays, label: `选择${names[which]}`, onPress: () => setPicking(which) }
            }
          />
        );
      })}
      <DatePicker
        visible={picking !== undefined}
        mode={mode}
        title={picking && names[picking]}
        value={picking === 'end' ? end : start}
        onPick={(date) => picking && onPick(picking, date)}
        onClose={() => setPicking(undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1, padding: 12, gap: 12 } });
