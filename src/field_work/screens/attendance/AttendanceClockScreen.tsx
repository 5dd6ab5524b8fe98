import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLogin } from '@/core/login';
import { openRoute } from '@/core/nav';
import {
  BottomBar,
  Button,
  ColumnPicker,
  Group,
  LoadingView,
  NameFirst,
  Page,
  Refused,
  space,
  Txt,
} from '@/core/ui';
import { ruleInUse } from '../../rules/attendance/attendanceRule';
import { overRange } from '../../rules/attendance/punch';
import { companyDay } from './companyTime';
import { PunchBoxes, PunchHours } from './PunchBoxes';
import { PunchButton } from './PunchButton';
import { ReasonSheet } from './ReasonSheet';
import { RuleSheet } from './RuleSheet';
import { useAttendanceRules } from './useAttendanceRules';
import { usePunch } from './usePunch';

type Opened = 'rules' | 'windows' | 'rule';

const windowNames = { 1: '上班卡', 2: '下班卡' } as const;

export default function AttendanceClockScreen() {
  const user = useLogin(({ login }) => login);
  const attendance = useAttendanceRules();
  const { rules, current, loading, refusal, reload, chooseRule, chooseWindow } = attendance;
  const { position, waiting, press, busy, reason } = usePunch(attendance);
  const [opened, open] = useState<Opened>();
  const close = () => open(undefined);

  const { rule, clock } = current ?? {};
  const inUse = rule && clock && ruleInUse(rule, clock.chosen.day, clock.today);
  const punch = (inUse || !refusal) && (
    <View style={styles.punch}>
      <View style={styles.row}>
        {inUse && <PunchBoxes rule={inUse} clock={clock} />}
        <PunchButton
          range={inUse ? overRange(inUse, position) : 0}
          type={clock?.chosen.type}
          busy={busy}
          onPress={press}
        />
      </View>
      <Txt size={14} color="ink2" align="center">
        {position?.address || (position ? '' : waiting ? locating : unlocated)}
      </Txt>
    </View>
  );
  return (
    <Page
      footer={
        <BottomBar above={punch}>
          <Button kind="quiet" title="考勤统计" onPress={() => openRoute('考勤统计')} />
        </BottomBar>
      }
    >
      <View style={styles.groups}>
        <Group inset>
          <NameFirst
            number={
              <Button
                small
                kind="outline"
                icon={CalendarDays}
                title="请假/报休"
                onPress={() => openRoute('报休导航')}
              />
            }
          >
            <Txt size={16} bold>
              {user.companyName}
            </Txt>
            <View style={styles.facts}>
              <Txt size={14} color="ink2">
                {companyDay()}
              </Txt>
              <Txt size={14} color="ink2">{`员工:${user.username ?? ''}`}</Txt>
            </View>
          </NameFirst>
        </Group>
        {inUse ? (
          <Group inset>
            <View style={[styles.row, styles.rule]}>
              <Txt size={16} bold lines={1} style={styles.name}>
                {inUse.name}
              </Txt>
              <View style={styles.row}>
                {inUse.rest && <Button small kind="quiet" title="(查看规则)" onPress={() => open('rule')} />}
                {rules.length > 1 && (
                  <Button small kind="quiet" title="切换考勤" disabled={busy} onPress={() => open('rules')} />
                )}
              </View>
            </View>
            <PunchHours {...clock.chosen} />
            {clock.windows.length > 1 && (
              <Button small kind="outline" title="切换打卡" disabled={busy} onPress={() => open('windows')} />
            )}
          </Group>
        ) : (
          refusal !== '' && <Refused text={refusal} onRetry={reload} />
        )}
      </View>
      <LoadingView loading={loading && !current} />

      <ReasonSheet {...reason} />
      {inUse && <RuleSheet visible={opened === 'rule'} rule={inUse} onClose={close} />}
      <ColumnPicker
        visible={opened === 'rules'}
        title="切换考勤"
        options={rules.map(({ name, startTime, endTime }, place) => ({
          value: place,
          label: `${place + 1}.${name ?? ''}`,
          note: `上下班时间：${startTime ?? ''}~~${endTime ?? ''}`,
        }))}
        value={rules.findIndex(({ id }) => id === rule?.id)}
        onPick={chooseRule}
        onClose={close}
      />
      <ColumnPicker
        visible={opened === 'windows'}
        title="切换打卡"
        options={(clock?.windows ?? []).map(({ type, day }, place) => ({
          value: place,
          label: `${windowNames[type]}(${day})`,
        }))}
        value={clock?.windows.findIndex(
          ({ type, day }) => type === clock.chosen.type && day === clock.chosen.day,
        )}
        onPick={(place) => {
          const window = clock?.windows[place];
          if (window) chooseWindow(window);
        }}
        onClose={close}
      />
    </Page>
  );
}

const locating = '正在定位，请稍候。室内较慢时，请走到窗边或室外。';
const unlocated = '没有取得定位：请允许使用位置并打开手机的定位服务，再按打卡。';

const styles = StyleSheet.create({
  groups: { gap: space.m },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l },
  rule: { flexWrap: 'wrap' },
  name: { flexGrow: 1, maxWidth: '100%' },
  punch: { paddingHorizontal: space.l, paddingBottom: space.s },
});
