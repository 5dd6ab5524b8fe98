import { ScrollView, StyleSheet } from 'react-native';
import { Facts, Sheet, Status, Steps, space, Txt } from '@/core/ui';
import {
  type AttendanceDayItem,
  type DayMark,
  jobStatusNames,
  punchSteps,
  restedWithoutPunch,
} from '../../rules/attendance/monthStats';
import { companyTime } from './companyTime';

interface Props {
  item: AttendanceDayItem;
  marks?: DayMark;
  onClose: () => void;
}

/** Both punches of one day. */
export function PunchDaySheet({ item, marks, onClose }: Props) {
  const { attendanceDate, defaultInTime, defaultOutTime, jobStatus } = item;
  const shift = [defaultInTime, defaultOutTime].map((time) => time?.slice(11, 16)).join('-');
  return (
    <Sheet visible title={`${attendanceDate}打卡记录`} height={0.6} onClose={onClose} closeWith="关闭">
      <ScrollView contentContainerStyle={styles.content}>
        <Facts
          size={15}
          lines={[
            [
              ['工作状态：', jobStatusNames[Number(jobStatus ?? 0)]],
              ['班次：', shift],
            ],
          ]}
        />
        {marks && restedWithoutPunch(marks) ? (
          <Txt bold>当天休息未打卡</Txt>
        ) : (
          <Steps
            steps={punchSteps(item, companyTime()).map(({ begun, title, badge, lines }) => ({
              title,
              right: badge && <Status kind="waiting" text={badge} />,
              done: begun,
              lines: lines.flatMap(([caption, value]) => (value ? caption + value : [])),
            }))}
          />
        )}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({ content: { gap: space.l, padding: space.l } });
