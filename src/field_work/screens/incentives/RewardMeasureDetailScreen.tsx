import { StyleSheet, View } from 'react-native';
import { useRouteParams } from '@/core/nav';
import { type NumberLike, toFixed } from '@/core/numbers';
import { EmptyView, Figure, Group, Page, Txt } from '@/core/ui';

/** As the figure cards round their sums. */
const shownAs = (value: NumberLike) => (value == null ? '' : toFixed(value));

/** One figure of each salesman, as the figure cards show their sum. */
export default function RewardMeasureDetailScreen() {
  const { data, clickName = '', clickNameZhCn = '', rewardName, isDay } = useRouteParams<'详情'>();
  // Today's records come from several sources, each with figures of its own.
  const shown = (data ?? []).filter((record) => !isDay || clickName in record);
  if (shown.length === 0)
    return (
      <Page>
        <EmptyView />
      </Page>
    );
  return (
    <Page>
      <Group divided>
        {shown.map((record, index) => (
          <View key={index} style={styles.card}>
            <Txt bold>{`业务员：${record.workerName ?? ''}`}</Txt>
            <View style={styles.figures}>
              <Figure caption={`${clickNameZhCn}：`} value={shownAs(record[clickName])} />
              {rewardName ? <Figure caption="奖励：" value={`${shownAs(record[rewardName])} 元`} /> : null}
            </View>
          </View>
        ))}
      </Group>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4, padding: 12 },
  figures: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12 },
});
