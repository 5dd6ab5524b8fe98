import CircleX from 'lucide-react-native/icons/circle-x';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormPage, useFields, useSubmit } from '@/core/forms';
import { useLogin } from '@/core/login';
import { useHeader } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { Cell, Group, IconButton, NoteField, PickerCell, Pointed, space, Txt, toast } from '@/core/ui';
import { dateLabels, leaveProblems, leaveTypes, newLeave } from '../../rules/leave/leaveRequest';
import { CalendarUtil } from '../calendar/CalendarUtil';

type DateField = keyof typeof dateLabels;

const types = leaveTypes.map((label, value) => ({ label, value }));

export function LeaveRequestScreen() {
  const user = useLogin(({ login }) => login);
  const { values, change, point, problemOf } = useFields(newLeave);
  const [choosing, choose] = useState<DateField>();
  const title = leaveTypes[values.type] ?? '';
  useHeader({ title });
  const { submit, busy } = useSubmit({
    checks: [() => point(leaveProblems(values))],
    send: (post) => {
      const { startDate, endDate, note, type } = values;
      return post('/attendance/leave/application', { startDate, endDate, note, type });
    },
    on: {
      0: () => {
        toast.success('记录提交成功，请等待审核！');
        change({ ...newLeave, type: values.type });
        refresh('请假记录');
        refresh('请假审批记录');
      },
    },
    refuse: (words) => toast.fail(words, 3000),
  });
  const dateRow = (field: DateField) => (
    <Pointed problem={problemOf(field)}>
      <View style={styles.date}>
        <View style={styles.cell}>
          <Cell
            required
            label={dateLabels[field]}
            value={values[field]}
            placeholder="请选择"
            onPress={() => choose(field)}
          />
        </View>
        {values[field] !== '' && (
          <IconButton
            icon={CircleX}
            size={18}
            color="ink3"
            label={`清除${dateLabels[field]}`}
            onPress={() => change({ [field]: '' })}
          />
        )}
      </View>
    </Pointed>
  );
  return (
    <FormPage button={title} busy={busy} onPress={submit}>
      <View style={styles.groups}>
        <Group inset>
          <View style={styles.user}>
            <Txt color="ink2">{user.companyName}</Txt>
            <Txt>{`员工:${user.username ?? ''}`}</Txt>
          </View>
        </Group>
        <Group divided>
          <PickerCell
            required
            label="类型"
            options={types}
            value={values.type}
            onPick={(type) => change({ type })}
          />
          {dateRow('startDate')}
          {dateRow('endDate')}
        </Group>
        <Pointed problem={problemOf('note')}>
          <NoteField
            required
            label="原因"
            placeholder="请输入原因"
            lines={5}
            value={values.note}
            onChange={(note) => change({ note })}
          />
        </Pointed>
      </View>
      <CalendarUtil
        visible={choosing !== undefined}
        label={choosing ? dateLabels[choosing] : ''}
        value={choosing ? values[choosing] : ''}
        onOk={(date) => {
          if (choosing && date) change({ [choosing]: date });
          choose(undefined);
        }}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  groups: { gap: space.m },
  date: { flexDirection: 'row', alignItems: 'center' },
  cell: { flex: 1 },
  user: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space.l },
});
