import { Pressable, StyleSheet, View } from 'react-native';
import { Button, colors, Facts, radius, Status, type StatusKind, space, Txt, touch } from '@/core/ui';
import { type LeaveRequest, leaveStates, leaveTypes } from '../../rules/leave/leaveRequest';

interface Props {
  row: LeaveRequest;
  /** Tells whose request it is. */
  named: boolean;
  action?: { text: string; run: () => void };
  onOpen: () => void;
}

const looks: readonly StatusKind[] = ['waiting', 'done', 'warning'];

export function LeaveCard({ row, named, action, onOpen }: Props) {
  const { type, status, startDate, endDate, workerName, createdTime } = row;
  const state = leaveStates[status];
  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        onPress={onOpen}
        style={({ pressed }) => [styles.facts, pressed && styles.pressed]}
      >
        <LeaveHead type={type} createdTime={createdTime} />
        <Facts
          size={15}
          lines={[
            [named && ['申请人：', workerName]],
            [['开始时间：', startDate]],
            [['结束时间：', endDate]],
          ]}
        />
      </Pressable>
      <View style={[styles.foot, action && styles.acting]}>
        {state && <Status kind={looks[status] ?? 'draft'} text={state} />}
        {action && <Button small kind="outline" title={action.text} onPress={action.run} />}
      </View>
    </View>
  );
}

/** What is asked for, and when it was. */
export function LeaveHead({ type, createdTime }: Pick<LeaveRequest, 'type' | 'createdTime'>) {
  return (
    <View style={styles.head}>
      <Txt color="ink2">
        类型：
        <Txt bold>{leaveTypes[type]}</Txt>
      </Txt>
      <Txt size={14} color="ink2">
        {createdTime?.slice(0, 10)}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: space.m,
    borderRadius: radius.group,
    overflow: 'hidden',
    backgroundColor: colors.group,
  },
  facts: { gap: 2, paddingHorizontal: space.l, paddingTop: space.m },
  pressed: { backgroundColor: colors.field },
  head: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'baseline' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 32,
    paddingHorizontal: space.l,
    paddingBottom: space.xs,
  },
  acting: { minHeight: touch + space.xs },
});
