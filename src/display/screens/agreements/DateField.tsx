/*
 * Offers one date in two ways that end in the same onChange: typed text passes through
 * getProduceDate together with the refusal text, while a day picked in the dialog goes on as it
 * comes. The date itself stays with the parent; only the dialog's visibility is kept here.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { useState } from 'react';
import { getProduceDate } from '@/core/getProduceDate';
import { CellField, DatePicker } from '@/core/ui';

interface Props {
  label: string;
  value?: string;
  error?: string;
  /** Said when the typed digits are no date. */
  refusal: string;
  onChange: (date: string) => void;
}

/** A day that is typed in digits or chosen. */
export function DateField({ label, value, error, refusal, onChange }: Props) {
  const [picking, setPicking] = useState(false);
  return (
    <>
      <CellField
        label={label}
        keyboard="date"
        placeholder="请输入"
        value={value ?? ''}
        error={error}
        onChangeText={(text) => onChange(getProduceDate(text, refusal))}
        right={{ icon: CalendarDays, label: `${label} 日期`, onPress: () => setPicking(true) }}
      />
      <DatePicker
        visible={picking}
        title={label}
        value={value}
        onPick={onChange}
        onClose={() => setPicking(false)}
      />
    </>
  );
}
