import { useState } from 'react';
import { View } from 'react-native';
import { formatNow } from '@/core/dates';
import { BottomBar, Button, Sheet, space } from '@/core/ui';
import { MonthCalendar } from './MonthCalendar';

interface DaySheetProps {
  /** Which date is asked for. */
  label: string;
  /** The marked day. */
  day: string;
  onDay: (day: string) => void;
  /** The calendar opens on the month of this date. */
  start: string;
  onOk: () => void;
  onClose: () => void;
}

/** Rises with a calendar to mark one day. */
export function DaySheet({ label, day, onDay, start, onOk, onClose }: DaySheetProps) {
  return (
    <Sheet
      visible
      title={`${label} ${day}`}
      onClose={onClose}
      footer={
        <BottomBar>
          <Button kind="quiet" title="取消" onPress={onClose} />
          <Button title="确定" onPress={onOk} />
        </BottomBar>
      }
    >
      {/* Months of four to six weeks need the same room, so that the buttons stay where they are. */}
      <View style={{ minHeight: 350, paddingVertical: space.xs }}>
        <MonthCalendar start={start} selected={day} onDay={onDay} />
      </View>
    </Sheet>
  );
}

interface Props extends Pick<DaySheetProps, 'label'> {
  visible: boolean;
  /** yyyy-MM-dd, or empty. */
  value: string;
  /** Without a date when the user leaves without choosing. */
  onOk?: (date?: string) => void;
}

/** Chooses the date of a field. */
export function CalendarUtil({ visible, ...field }: Props) {
  return visible && <OpenCalendar {...field} />;
}

function OpenCalendar({ label, value, onOk }: Omit<Props, 'visible'>) {
  const [start] = useState(() => value || formatNow('yyyy-MM-dd'));
  const [day, mark] = useState(start);
  return (
    <DaySheet
      label={label}
      start={start}
      day={day}
      onDay={mark}
      onOk={() => onOk?.(day)}
      onClose={() => onOk?.()}
    />
  );
}
