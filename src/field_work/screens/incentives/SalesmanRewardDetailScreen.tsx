/*
 * Loads the detail of one monthly statistic and shows it as a head group followed by a group for
 * each item. The row that was opened arrives as route parameters: it supplies the keys of the
 * request, the type that decides which facts appear, and the status that decides about the button.
 * A recount sends the loaded detail and is given the record's retry to load again.
 */
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { companyHas } from '@/core/company';
import { StoredRecord, useRecord } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { BottomBar, Button, EmptyView, Facts, Group, Page, space } from '@/core/ui';
import { auditStates, dayFacts, detailTitle, planFacts, planTerm } from '../../rules/incentives/incentive';
import { useRecount } from './useRecount';

/** Where the reward of a salesman comes from, day by day. */
export default function SalesmanRewardDetailScreen() {
  const statistic = useRouteParams<'业务奖励明细'>();
  const { excitationPlanId, statisticMonth, workerId, departmentId, type, status, money } = statistic;
  useHeader({ title: detailTitle(type) });
  // The department is sent just for companies that have sales departments; otherwise false is
  // spread, which adds no field.
  const record = useRecord(() =>
    apiRequest('/excitation/statistic/detail', {
      planId: excitationPlanId,
      statisticMonth,
      workerId,
      ...(companyHas('saleDepartment') && { departId: departmentId }),
    }),
  );
  const { submit: recount, busy } = useRecount(record.retry);
  // The footer sits inside the callback because a recount needs the loaded detail. With status 1
  // the footer is false and no button appears. Missing and empty items both end in the empty view
  // below the head group.
  return (
    <StoredRecord record={record}>
      {(detail) => (
        <Page
          footer={
            status !== 1 && (
              <BottomBar>
                <Button title="重新统计" busy={busy} onPress={() => recount(detail)} />
              </BottomBar>
            )
          }
        >
          <View style={styles.groups}>
            <Group inset>
              <Facts
                size={15}
                lines={[
                  [['活动名称：', detail.excitationPlanName]],
                  [['营销部门：', detail.departName]],
                  [
                    ['统计金额：', money],
                    ['月份：', detail.statisticMonth],
                  ],
                  [['状态：', auditStates[detail.status]], planTerm(type, detail)],
                  ...planFacts(type, detail),
                ]}
              />
            </Group>
            {(detail.items ?? []).map((item, index) => (
              <Group key={index} inset>
                <Facts
                  lines={[
                    [
                      ['业务员：', item.workerName],
                      ['日期：', item.statisticDay],
                    ],
                    ...dayFacts(type, item),
                  ]}
                />
              </Group>
            ))}
            {!detail.items?.length && <EmptyView between />}
          </View>
        </Page>
      )}
    </StoredRecord>
  );
}

const styles = StyleSheet.create({ groups: { gap: space.m } });
