/*
 * Draws one month of days under a heading with arrows of its own, and reports the pressed day and
 * the turned month. The state holds just the number of pages turned from the starting month;
 * arrows and swipes meet in one function that keeps the range. The library lays out the weeks and
 * hands each day to a component here, whose press goes back through the library to the caller.
 * Loading the module also writes the Chinese names into the library's default locale, before a
 * calendar is drawn.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { type ComponentProps, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Calendar from 'react-native-calendars/src/calendar';
import { getDefaultLocale } from 'react-native-calendars/src/services';
import { formatDate, getDate } from '@/core/dates';
import { colors, IconButton, space, Txt, touch } from '@/core/ui';
import { cdznConfig } from './cdznConfig';

// Here, not at the start of the client: the library comes with the screens that show a calendar.
Object.assign(getDefaultLocale(), cdznConfig());

interface Mark {
  /**
   * Serves as the dot's key and is read out with the date, so titles must differ within a day.
   */
  title: string;
  color: string;
}

interface Props {
  /** yyyy-MM-dd: the calendar opens on its month and reaches two years back and ahead. */
  start: string;
  /**
   * Compared as text with the library's date, so it has to be yyyy-MM-dd to mark a day.
   */
  selected?: string;
  /** Dots of a day, by its date. */
  marks?: Readonly<Record<string, readonly Mark[]>>;
  /** Later days can't be pressed. */
  last?: string;
  onDay: (date: string) => void;
  /** yyyy-MM */
  onMonth?: (month: string) => void;
}

/**
 * Counted in pages: the 24th turn in one direction still passes, the 25th is dropped.
 */
const reach = 24;

/** One month of days; a swipe or an arrow turns the page. */
export function MonthCalendar({ start, selected, marks = {}, last, onDay, onMonth }: Props) {
  const [turned, setTurned] = useState(0);
  // An unreadable start falls back to now; its day of the month does no harm, as monthAt reads
  // just the year and month.
  const first = getDate(`${start.slice(0, 7)}-01`) ?? new Date();
  // Date carries months over the year's end: two pages after November 2026 is month index 12,
  // which gives January 2027. Day 1 exists in every month, so no short month is skipped.
  const monthAt = (pages: number) => new Date(first.getFullYear(), first.getMonth() + pages, 1);
  const turn = (pages: number) => {
    const next = turned + pages;
    // Swipes don't pass through the arrow buttons, so disabling those isn't enough to hold the
    // range.
    if (Math.abs(next) > reach) return;
    setTurned(next);
    // Told on a turn, not for the month the calendar opens on.
    onMonth?.(formatDate(monthAt(next), 'yyyy-MM'));
  };
  const month = monthAt(turned);
  return (
    <View>
      <View style={styles.head}>
        <IconButton icon={ChevronLeft} label="上个月" disabled={turned <= -reach} onPress={() => turn(-1)} />
        <Txt size={17} bold role="heading" aria-live="polite">
          {formatDate(month, 'yyyy年M月')}
        </Txt>
        <IconButton icon={ChevronRight} label="下个月" disabled={turned >= reach} onPress={() => turn(1)} />
      </View>
      <Calendar
        initialDate={formatDate(month, 'yyyy-MM-dd')}
        maxDate={last}
        markedDates={Object.fromEntries(
          Object.entries(marks).map(([date, dots]) => [
            date,
            { dots: dots.map(({ title, color }) => ({ key: title, color })) },
          ]),
        )}
        theme={theme}
        hideArrows
        hideExtraDays
        disableMonthChange
        renderHeader={nothing}
        enableSwipeMonths
        onPressArrowLeft={() => turn(-1)}
        onPressArrowRight={() => turn(1)}
        dayComponent={(day) => <Day {...day} chosen={day.date?.dateString === selected} />}
        onDayPress={({ dateString }) => onDay(dateString)}
      />
    </View>
  );
}

const nothing = () => null;

type DayComponent = NonNullable<ComponentProps<typeof Calendar>['dayComponent']>;

function Day({ date, state, marking, chosen, onPress }: ComponentProps<DayComponent> & { chosen: boolean }) {
  if (!date) return null;
  // The library disables days after maxDate: with last at 2026-03-18, the 19th is barred. In the
  // colours below, chosen goes before barred, and barred before today.
  const barred = state === 'disabled';
  const dots = marking?.dots ?? [];
  const today = state === 'today';
  return (
    <Pressable
      role="button"
      aria-label={[date.dateString, today && '今天', ...dots.map(({ key }) => key)].filter(Boolean).join(' ')}
      aria-pressed={chosen}
      aria-disabled={barred}
      disabled={barred}
      onPress={() => onPress?.(date)}
      style={styles.day}
    >
      <View style={[styles.number, chosen && styles.chosen]}>
        <Txt bold={chosen || today} color={chosen ? 'white' : barred ? 'rule' : today ? 'accent' : 'ink'}>
          {date.day}
        </Txt>
      </View>
      <View style={styles.dots}>
        {dots.map(({ key, color }) => (
          <View key={key} style={[styles.dot, { backgroundColor: color }]} />
        ))}
      </View>
    </Pressable>
  );
}

const theme = {
  weekVerticalMargin: 0,
  textSectionTitleColor: colors.ink2,
  textDayHeaderFontSize: 14,
  // The month stands above, with arrows of our own.
  'stylesheet.calendar.header': { header: { height: 0 } },
};

/**
 * The row of dots has a fixed height, so days with and without dots line up.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  day: { width: touch, minHeight: touch, alignItems: 'center', paddingTop: 2 },
  number: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center', borderRadius: 15 },
  chosen: { backgroundColor: colors.accent },
  dots: { flexDirection: 'row', gap: 3, height: 8, paddingTop: space.xs / 2 },
  dot: { width: 7, height: 7, borderRadius: 4 },
});
