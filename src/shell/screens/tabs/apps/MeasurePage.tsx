import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, space, type TextSize, Txt, touch, useRoomForThree } from '@/core/ui';
import { type FigureReplies, type Measure, rewardTotals, shownMeasure } from '../../../rules/rewards';

interface Props {
  heading: string;
  measures: readonly Measure[];
  replies: FigureReplies;
  onPress: (measure: Measure) => void;
}

/** The size at which the longest number still fits a third of a narrow screen. */
function sizeFor(numbers: readonly string[]): TextSize {
  const longest = Math.max(...numbers.map((text) => text.length));
  if (longest > 9) return 16;
  return longest > 7 ? 20 : 24;
}

/** Cells side by side; the lines between the rows run through to the end of an unfinished row. */
function Rows({ columns, children }: { columns: 2 | 3; children: readonly ReactElement[] }) {
  const missing = (columns - (children.length % columns)) % columns;
  return (
    <View style={styles.grid}>
      {children}
      {missing > 0 && <View style={[styles.rest, { width: `${(100 * missing) / columns}%` }]} />}
    </View>
  );
}

/** Figures with a reward three to a row, the plain ones two to a row, those with a list of their own below. */
export function MeasurePage({ heading, measures, replies, onPress }: Props) {
  const cells = measures.map((measure) => {
    const { value, reward } = shownMeasure(measure, replies);
    return { measure, label: measure.label, value: String(value), reward };
  });
  const rewarded = cells.filter(({ measure }) => measure.reward);
  const plain = cells.filter(({ measure }) => !measure.reward && !measure.opens);
  const lists = cells.filter(({ measure }) => measure.opens);
  const size = sizeFor(rewarded.map(({ value }) => value));
  const columns = useRoomForThree() ? 3 : 2;
  return (
    <View>
      <View style={styles.heading}>
        <Txt size={14} color="ink2">
          {heading}
        </Txt>
        <Txt size={24} bold color="in">
          {rewardTotals(measures, replies)}
        </Txt>
      </View>
      <Rows columns={columns}>
        {rewarded.map(({ measure, label, value, reward }) => (
          <Pressable
            key={label}
            role="button"
            aria-label={`${label} ${value}`}
            onPress={() => onPress(measure)}
            style={({ pressed }) => [styles.cell, { width: `${100 / columns}%` }, pressed && styles.pressed]}
          >
            <Txt size={12} color="ink2">
              {label}
            </Txt>
            <Txt size={size} bold fit>
              {value}
            </Txt>
            <Txt size={12} color="ink2">
              奖励:{reward}
            </Txt>
          </Pressable>
        ))}
      </Rows>
      <Rows columns={2}>
        {plain.map(({ measure, label, value }) => (
          <Pressable
            key={label}
            role="button"
            aria-label={`${label} ${value}`}
            onPress={() => onPress(measure)}
            style={({ pressed }) => [styles.row, styles.half, pressed && styles.pressed]}
          >
            <Txt size={14} color="ink2" style={styles.label}>
              {label}
            </Txt>
            <Txt size={value.length > 7 ? 16 : 20} bold fit color={measure.tone}>
              {value}
            </Txt>
          </Pressable>
        ))}
      </Rows>
      {lists.map(({ measure, label, value }) => (
        <View key={label} style={styles.row}>
          <Pressable role="button" onPress={() => onPress(measure)} style={styles.link}>
            <Txt size={14} color="ink2">
              {label}
            </Txt>
            <ChevronRight size={16} color={colors.ink3} />
          </Pressable>
          <Txt size={20} bold color={measure.tone}>
            {value}
          </Txt>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    paddingTop: space.m,
    paddingBottom: space.xs,
    paddingHorizontal: 14,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  rest: { borderTopWidth: 1, borderTopColor: colors.hairline },
  cell: {
    paddingTop: 9,
    paddingBottom: space.m,
    paddingLeft: 14,
    paddingRight: space.xs,
    borderTopWidth: 1,
    borderTopColor: colors.hairline,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: 48,
    paddingHorizontal: 14,
    borderTopWidth: 1,
    borderTopColor: colors.hairline,
  },
  // A long number stands below its caption.
  half: {
    width: '50%',
    flexWrap: 'wrap',
    alignContent: 'center',
    paddingVertical: space.xs,
    borderRightWidth: 1,
    borderRightColor: colors.hairline,
  },
  label: { flexGrow: 1 },
  link: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: touch },
  pressed: { backgroundColor: colors.field },
});
