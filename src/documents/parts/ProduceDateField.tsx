import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { getProduceDate } from '@/core/getProduceDate';
import { Field } from '@/core/ui';

interface Props {
  value?: string | null;
  /** The text as typed; the line's own rule cleans it. */
  onType: (text: string) => void;
  /** Offers the goods' stock batches. */
  onBatches?: () => void;
  required?: boolean;
  readOnly?: boolean;
}

export function ProduceDateField({ value, onType, onBatches, required, readOnly }: Props) {
  return (
    <Field
      label="生产日期："
      placeholder="2022-01-01"
      keyboard="date"
      value={value ?? ''}
      required={required}
      readOnly={readOnly}
      onChangeText={(text) => {
        // Says when the digits are no date; the line's own rule cleans the text.
        getProduceDate(text);
        onType(text);
      }}
      right={onBatches && { icon: CalendarDays, label: '选择生产日期', onPress: onBatches }}
    />
  );
}
