/*
 * Loads one recruitment post and shows title and salary side by side, then time, region and
 * contact, then three longer texts. The company's own screen and the portal's screen share it,
 * request included, and differ only in the colon after the captions.
 */
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { Facts, Group, Page, space, Txt } from '@/core/ui';

interface Props {
  id?: number;
  /** Between a caption and its value. */
  colon: ':' | '：';
}

export function RecruitmentDetail({ id = 0, colon }: Props) {
  // An id of 7 is sent as 7, while a missing id or 0 is sent as an empty string.
  const record = useRecord(() => apiRequest('/business/circle/recruit/detail', { id: id || '' }));
  return (
    <StoredRecord record={record}>
      {({ title, salary, startDate = '', endDate = '', address, contactor, phone, ...texts }) => (
        <Page>
          <View style={styles.groups}>
            <Group inset>
              <View style={styles.facts}>
                <View style={styles.head}>
                  <Txt size={16} bold role="heading" style={styles.title}>
                    {title}
                  </Txt>
                  <Txt size={16} bold align="right" style={styles.salary}>
                    {salary}
                  </Txt>
                </View>
                <Facts
                  lines={[
                    [[`招聘时间${colon}`, `${startDate} — ${endDate}`]],
                    [[`招聘区域${colon}`, address]],
                    [[`联系人${colon}`, contactor]],
                    [[`联系电话${colon}`, phone]],
                  ]}
                />
              </View>
            </Group>
            <Group title="工作待遇" inset>
              <Txt>{texts.treament}</Txt>
            </Group>
            <Group title="职位描述" inset>
              <Txt>{texts.content}</Txt>
            </Group>
            <Group title="能力要求" inset>
              <Txt>{texts.ability}</Txt>
            </Group>
          </View>
        </Page>
      )}
    </StoredRecord>
  );
}

/**
 * The salary takes at most 55% of the row and the title what remains: in a row 300 wide, a long
 * salary gets 165 and the title 135 less the gap.
 */
const styles = StyleSheet.create({
  groups: { gap: space.m },
  facts: { gap: space.s },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: space.m },
  title: { flex: 1 },
  salary: { maxWidth: '55%' },
});
