import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { readProduceDate } from '@/core/dates';
import { Field, toast } from '@/core/ui';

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
      keyboard="phone"
      value={value ?? ''}
      required={required}
      readOnly={readOnly}
      onChangeText={(text) => {
        const { error } = readProduceDate(text);
        if (error) toast.fail(error);
        onType(text);
      }}
      right={onBatches && { icon: CalendarDays, label: '选择生产日期', onPress: onBatches }}
    />
  );
}
