import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GrowingListView, ListSearch } from '@/core/lists';
import { Facts, type FactsProps, Group, LoadingRows, Page, PickerCell, Refused, space } from '@/core/ui';
import type { DistributorInspection, DistributorSummary } from '../../rules/distributor/application';
import { roundName } from '../../rules/distributor/checkRound';
import type { useInspections } from './useInspections';

interface Props {
  inspections: ReturnType<typeof useInspections>;
  /** Below what every head tells. */
  more?: (application: DistributorSummary) => FactsProps['lines'];
  row: (inspection: DistributorInspection) => ReactElement;
  footer?: ReactNode;
}

/** What an application is about, and its displays below. */
export function InspectionList({ inspections, more, row, footer }: Props) {
  const { record, list, round, setRound } = inspections;
  const { value: application, state, msg, retry } = record;
  const rounds = application?.displayInspecConfigList ?? [];
  const head = application ? (
    <Group divided>
      <View style={styles.facts}>
        <Facts
          lines={[
            [['活动主题:', application.displayName]],
            [['活动名称:', application.name]],
            [['客户名称:', application.customerName]],
            [['陈列年月:', application.startTime]],
            ...(more?.(application) ?? []),
          ]}
        />
      </View>
      <PickerCell
        label="选择检核次数"
        options={rounds.map((one) => ({ value: one.indx, label: roundName(one) }))}
        value={round}
        onPick={setRound}
      />
    </Group>
  ) : state === 'refused' ? (
    <Refused text={msg} onRetry={retry} />
  ) : (
    <LoadingRows rows={1} />
  );
  return (
    <Page scroll={false} banner={<ListSearch list={list} placeholder="门店名过滤" />} footer={footer}>
      <GrowingListView list={list} header={<View style={styles.head}>{head}</View>} row={row} />
    </Page>
  );
}

const styles = StyleSheet.create({
  head: { padding: space.m },
  facts: { gap: 3, paddingHorizontal: space.l, paddingVertical: 10 },
});
