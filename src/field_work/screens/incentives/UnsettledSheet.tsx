import { StyleSheet, View } from 'react-native';
import { BottomBar, Button, EmptyView, type Fact, Facts, LongList, Sheet, space, Txt } from '@/core/ui';
import { planTypes, type UnsettledEntry } from '../../rules/incentives/incentive';

interface Props {
  /** Of the statistic's plan. */
  type: number;
  entries: readonly UnsettledEntry[];
  busy: boolean;
  onClose: () => void;
  onForce: () => void;
}

const displayLines = ({ storeName, statisticDate, planName, displayStyle }: UnsettledEntry): Fact[][] => [
  [['门店名称:', storeName]],
  [
    ['日期：', statisticDate],
    ['陈列类型：', displayStyle],
  ],
  [['活动名称:', planName]],
];

const documentLines = ({ code, createdDate }: UnsettledEntry): Fact[][] => [
  [['单据编码:', code]],
  [['日期：', createdDate]],
];

/** What the service wants settled before an audit, and the way to audit all the same. */
export function UnsettledSheet({ type, entries, busy, onClose, onForce }: Props) {
  const lines = type === planTypes.displays ? displayLines : documentLines;
  return (
    <Sheet
      visible
      height={1}
      frozen={busy}
      onClose={onClose}
      footer={
        <BottomBar>
          <Button kind="quiet" flex={1} title="返回" onPress={onClose} />
          <Button flex={1} title="强制审核" busy={busy} onPress={onForce} />
        </BottomBar>
      }
    >
      <Txt size={16} bold align="center" role="heading" style={styles.title}>
        以下陈列尚未进行业务结算
      </Txt>
      <LongList
        data={entries}
        keyExtractor={(_entry, index) => String(index)}
        renderItem={({ item }) => (
          <View style={styles.entry}>
            <Facts lines={lines(item)} />
          </View>
        )}
        ListEmptyComponent={<EmptyView />}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  title: { padding: space.l },
  entry: { paddingHorizontal: space.l, paddingVertical: space.m },
});
