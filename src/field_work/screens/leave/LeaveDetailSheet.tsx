import { ScrollView, StyleSheet, View } from 'react-native';
import { useLogin } from '@/core/login';
import { BottomBar, Button, colors, Facts, radius, Sheet, Steps, space, Txt } from '@/core/ui';
import { type LeaveRequest, stepTime, waiting } from '../../rules/leave/leaveRequest';
import { LeaveHead } from './LeaveCard';

interface Props {
  request: LeaveRequest;
  /** The answer that is on its way. */
  sending?: 1 | 2;
  /** Where the user may answer: 1 passes, 2 refuses. */
  onAnswer?: (status: 1 | 2) => void;
  onClose: () => void;
}

/** One request and how far it has come. */
export function LeaveDetailSheet({ request, sending, onAnswer, onClose }: Props) {
  const own = useLogin(({ login }) => login.workerId) === request.workerId && !onAnswer;
  const { type, startDate, endDate, note, createdTime, workerName, replierName, replierTime } = request;
  const answers = onAnswer && request.status === waiting && (
    <BottomBar>
      <Button kind="danger" flex={1} title="审批不通过" busy={sending === 2} onPress={() => onAnswer(2)} />
      <Button flex={1} title="审批通过" busy={sending === 1} onPress={() => onAnswer(1)} />
    </BottomBar>
  );
  const time = (of?: string) => (
    <Txt size={14} color="ink2">
      {stepTime(of)}
    </Txt>
  );
  return (
    <Sheet
      visible
      title={onAnswer ? '审批' : '详情'}
      height={0.8}
      frozen={sending !== undefined}
      onClose={onClose}
      closeWith="关闭"
      footer={answers || undefined}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <LeaveHead type={type} createdTime={createdTime} />
        <View style={styles.span}>
          <Facts size={15} lines={[[['开始时间：', startDate]], [['结束时间：', endDate]]]} />
        </View>
        <View>
          <Txt color="ink2">原因：</Txt>
          <Txt>{note}</Txt>
        </View>
        <View style={styles.band} />
        <Txt size={16} bold role="heading">
          流程
        </Txt>
        <View>
          <Steps
            steps={[
              {
                title: '发起申请',
                right: time(createdTime),
                done: true,
                lines: [own ? '我' : (workerName ?? '')],
              },
              {
                title: '审  批  人',
                right: time(replierTime),
                done: Boolean(replierTime),
                lines: [replierName ?? ''],
              },
            ]}
          />
        </View>
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.l, padding: space.l },
  span: { padding: space.l, borderWidth: 1, borderColor: colors.line, borderRadius: radius.group },
  band: { height: space.m, marginHorizontal: -space.l, backgroundColor: colors.ground },
});
