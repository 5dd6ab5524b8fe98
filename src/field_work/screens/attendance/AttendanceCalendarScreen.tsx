import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { useRecord } from '@/core/forms';
import { useLogin } from '@/core/login';
import {
  Button,
  ColumnPicker,
  Group,
  LoadingView,
  NameFirst,
  Page,
  Refused,
  space,
  Txt,
  toast,
} from '@/core/ui';
import {
  type AttendanceDayItem,
  computeDayMarks,
  dayMarks,
  summaryFacts,
} from '../../rules/attendance/monthStats';
import { MonthCalendar } from '../calendar/MonthCalendar';
import { companyDay } from './companyTime';
import { PunchDaySheet } from './PunchDaySheet';

export default function AttendanceCalendarScreen() {
  const user = useLogin(({ login }) => login);
  const [opened] = useState(companyDay);
  const [month, setMonth] = useState(opened.slice(0, 7));
  const record = useRecord(async () => {
    const body = { month, ruleId: '' } as const;
    const { item = {}, ...answer } = await apiRequest('/attendance/statistics/daily/personal', body);
    return { ...answer, item };
  }, month);
  const { attendanceItemList: items = [], summeringResult: summaries = [] } = record.value ?? {};
  const [chosen, choose] = useState<number>();
  const summary = summaries.find(({ ruleId }) => ruleId === chosen) ?? summaries[0];
  const [switching, setSwitching] = useState(false);
  const [shown, show] = useState<AttendanceDayItem>();

  const marked = summary ? computeDayMarks(items, summary.ruleId) : [];
  const openDay = (date: string) => {
    const item = items.find((one) => one.attendanceDate === date && one.attendanceRuleId === summary?.ruleId);
    if (item) show(item);
    else toast.fail(`${date}没有考勤记录，不能查看！`, 1000);
  };
  return (
    <Page>
      <View style={styles.groups}>
        <Group inset>
          <NameFirst
            number={
              summaries.length > 1 && (
                <Button small kind="outline" title="切换考勤" onPress={() => setSwitching(true)} />
              )
            }
          >
            <Txt size={16} bold>
              {user.companyName}
            </Txt>
            <Txt size={14} color="ink2">{`${user.username ?? ''} ${month}月考勤汇总`}</Txt>
          </NameFirst>
          <View style={styles.counts}>
            <Txt size={14} color="ink2">
              统计
            </Txt>
            {summary &&
              summaryFacts(summary).map(({ label, count, unit }) => (
                <Txt key={label} size={14} color="ink2">
                  {`${label}:`}
                  <Txt size={17} bold>
                    {count}
                  </Txt>
                  {unit}
                </Txt>
              ))}
          </View>
        </Group>
        <Group inset>
          {dayMarks.map(({ key, title, color }) => (
            <View key={key} style={styles.legend}>
              <View style={[styles.dot, { backgroundColor: color }]} />
              <Txt size={14} color="ink2" style={styles.fill}>
                {title}
              </Txt>
            </View>
          ))}
        </Group>
        <Group>
          <MonthCalendar
            start={opened}
            last={companyDay()}
            marks={Object.fromEntries(marked.map(({ date, marks }) => [date, marks]))}
            onDay={openDay}
            onMonth={(next) => {
              setMonth(next);
              choose(undefined);
            }}
          />
          {record.state === 'refused' && <Refused text={record.msg} onRetry={record.retry} />}
        </Group>
      </View>
      <LoadingView loading={record.state === 'loading'} />
      <ColumnPicker
        visible={switching}
        title="切换考勤"
        options={summaries.map(({ ruleId, attendanceRuleName }) => ({
          value: ruleId,
          label: attendanceRuleName,
        }))}
        value={summary?.ruleId}
        onPick={choose}
        onClose={() => setSwitching(false)}
      />
      {shown && (
        <PunchDaySheet
          item={shown}
          marks={marked.find(({ date }) => date === shown.attendanceDate)}
          onClose={() => show(undefined)}
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  groups: { gap: space.m },
  fill: { flex: 1 },
  counts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.l },
  legend: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
