import CircleX from 'lucide-react-native/icons/circle-x';
import { StyleSheet, View } from 'react-native';
import { Field, space, Txt } from '@/core/ui';
import { dateLabels } from '../../rules/leave/leaveRequest';

/** yyyy-MM-dd; an empty end is open. */
export interface DateSpan {
  startDate: string;
  endDate: string;
}

interface Props {
  span: DateSpan;
  onChoose: (field: keyof DateSpan) => void;
  onClear: (field: keyof DateSpan) => void;
}

/** The days that a list is for, chosen one by one. */
export function DateFilter({ span, onChoose, onClear }: Props) {
  const end = (field: keyof DateSpan) => (
    <View style={styles.field}>
      <Field
        label={dateLabels[field]}
        value={span[field]}
        placeholder="请选择"
        onPress={() => onChoose(field)}
        right={
          span[field]
            ? { icon: CircleX, label: `清除${dateLabels[field]}`, quiet: true, onPress: () => onClear(field) }
            : undefined
        }
      />
    </View>
  );
  return (
    <View style={styles.row}>
      <Txt size={14}>时间</Txt>
      {end('startDate')}
      <Txt size={14}>~~</Txt>
      {end('endDate')}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  field: { flex: 1 },
});
