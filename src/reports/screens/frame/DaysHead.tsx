import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { formatNow, getCurrentFrist } from '@/core/dates';
import { colors, DateCell, Figure, Sheet, space, Txt, toast, touch } from '@/core/ui';

/** The first and the last day that a report is about. */
export type Days = readonly [start: string, end: string];

/** From the first of the month to today. */
export const useDays = () => useState<Days>(() => [getCurrentFrist(), formatNow('yyyy-MM-dd')]);

/** Captions and what the service adds up; false while that is not known. */
export type Sums = readonly (readonly [caption: string, value: number | false])[];

interface Props {
  days: Days;
  onChange: (days: Days) => void;
  /** Takes a start after the end as well. */
  anyOrder?: boolean;
  /** What the service adds up for these days. */
  sums?: Sums;
  /** At the right; usually the filter's button. */
  right?: ReactNode;
}

/** What a report is about, above its rows: a tap changes the days. */
export function DaysHead({ days, onChange, anyOrder, sums = [], right }: Props) {
  const [open, setOpen] = useState(false);
  const [start, end] = days;
  const change = (next: Days, refusal: string) => {
    if (next[0] > next[1] && !anyOrder) toast.fail(refusal);
    else onChange(next);
  };
  return (
    <>
      <View style={styles.head}>
        <Pressable
          role="button"
          onPress={() => setOpen(true)}
          style={({ pressed }) => [styles.about, pressed && styles.pressed]}
        >
          <View style={styles.days}>
            {/* Each day stays whole where large letters need two lines. */}
            <Txt size={16} bold>{`${start}\u2002至\u2002`}</Txt>
            <Txt size={16} bold style={styles.end}>
              {end}
            </Txt>
            <CalendarDays size={18} color={colors.accent} />
          </View>
          <View style={styles.sums}>
            {sums.map(([caption, value]) => (
              <Figure key={caption} caption={caption} value={value} size={17} />
            ))}
          </View>
        </Pressable>
        {right}
      </View>
      <Sheet visible={open} title="选择时间" onClose={() => setOpen(false)} closeWith="关闭">
        <DateCell
          label="开始时间"
          value={start}
          onPick={(day) => change([day, end], '开始时间需要小于结束时间！')}
        />
        <DateCell
          label="结束时间"
          value={end}
          onPick={(day) => change([start, day], '结束时间需要大于开始时间！')}
        />
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start' },
  about: {
    flex: 1,
    minHeight: touch,
    justifyContent: 'center',
    gap: 2,
    paddingLeft: 16,
    paddingVertical: space.m,
  },
  pressed: { backgroundColor: colors.field },
  sums: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.l },
  days: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  end: { marginRight: space.m },
});
