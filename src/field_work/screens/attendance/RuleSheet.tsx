/*
 * Shows the attendance rule in a half-height sheet and, behind a button, the year's public
 * holidays in a second sheet. The first sheet needs nothing but the rule it is given and the
 * company's day; the holidays are fetched by a component of their own, which hands its record on
 * to another that picks between placeholder, refusal, empty view and groups. One boolean opens and
 * closes the second sheet.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { apiRequest } from '@/core/api';
import { getTypeName, jjrTP } from '@/core/dictionaries';
import { type RecordState, useRecord } from '@/core/forms';
import { Button, EmptyView, Facts, Group, LoadingRows, Refused, Sheet, space } from '@/core/ui';
import type { RuleInUse } from '../../rules/attendance/attendanceRule';
import { groupHolidays, type HolidayDay, hasHolidays, restFacts } from '../../rules/attendance/restRules';
import { companyDay } from './companyTime';

interface Props {
  visible: boolean;
  rule: RuleInUse;
  onClose: () => void;
}

/** What the rule asks of the worker, and behind it the year's public holidays. */
export function RuleSheet({ visible, rule, onClose }: Props) {
  const [holidays, showHolidays] = useState(false);
  // The default replaces an undefined rest, so restFacts then gets an empty object to read.
  const { name, type, rest = {} } = rule;
  const facts = restFacts(type, rest, companyDay());
  return (
    <>
      <Sheet visible={visible} title="查看考勤规则" height={0.5} onClose={onClose} closeWith="关闭">
        <ScrollView contentContainerStyle={styles.content}>
          <Facts
            size={15}
            lines={[
              [['名字：', name]],
              [['类型：', getTypeName(jjrTP, type)]],
              ...facts.map((fact) => [fact]),
            ]}
          />
          {hasHolidays(type) && (
            <Button small kind="outline" title="查看法定节假日" onPress={() => showHolidays(true)} />
          )}
        </ScrollView>
      </Sheet>
      <Sheet
        visible={holidays}
        title="查看法定节假日"
        height={0.5}
        onClose={() => showHolidays(false)}
        closeWith="关闭"
      >
        <Holidays />
      </Sheet>
    </>
  );
}

function Holidays() {
  // A missing list becomes [], which is truthy, so an answer without days can reach the empty view
  // below instead of the refusal. The other fields of the answer go on to useRecord unchanged.
  const record = useRecord(async () => {
    const { item = [], ...answer } = await apiRequest('/system/definition/current/year/holiday/list', {});
    return { ...answer, item };
  });
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <HolidayGroups {...record} />
    </ScrollView>
  );
}

function HolidayGroups({ state, value, msg, retry }: RecordState<HolidayDay[]>) {
  if (!value) return state === 'loading' ? <LoadingRows /> : <Refused text={msg} onRetry={retry} />;
  const groups = groupHolidays(value);
  if (groups.length === 0) return <EmptyView between />;
  // The holiday's name is the key, so names must differ between groups. Without an endDate the
  // startDate stands alone, with no ~ after it.
  return groups.map(({ holidayName, num, startDate, endDate, bjDate }) => (
    <Group key={holidayName} inset>
      <Facts
        lines={[
          [
            ['节日：', holidayName],
            ['天数：', num],
          ],
          [['放假时间：', endDate ? `${startDate}~${endDate}` : startDate]],
          [['补班日期：', bjDate || '无']],
        ]}
      />
    </Group>
  ));
}

const styles = StyleSheet.create({ content: { gap: space.m, padding: space.l } });
