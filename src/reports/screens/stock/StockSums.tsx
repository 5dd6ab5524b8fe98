import { ScrollView, StyleSheet } from 'react-native';
import { toFixed } from '@/core/numbers';
import { EmptyView, Facts, Group, Sheet, Txt } from '@/core/ui';
import type { StockHistorySumRow } from '../../contract';
import { stockTotal } from '../../rules/stockTotal';

interface Props {
  visible: boolean;
  /** Nothing until they are known. */
  sums?: readonly StockHistorySumRow[];
  onClose: () => void;
}

/** What came in and went out of each goods. */
export function StockSums({ visible, sums, onClose }: Props) {
  return (
    <Sheet visible={visible} title="合计" height={2 / 3} onClose={onClose} closeWith="关闭">
      {!sums?.length && <EmptyView title={sums ? undefined : '合计还没有加载出来'} />}
      <ScrollView contentContainerStyle={styles.cards}>
        {sums?.map((one) => (
          <Group key={one.goodsId} inset>
            <Txt size={16} bold>{`品名：${one.goodsName ?? ''}`}</Txt>
            <Facts
              lines={[
                [['上次盘点：', one.createdTime]],
                [
                  ['入库总数：', toFixed(one.inNumber)],
                  ['出库总数：', toFixed(one.outNumber)],
                ],
                [['库存合计：', stockTotal(one.sumFinalNum, one.inNumber, one.outNumber)]],
              ]}
            />
          </Group>
        ))}
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({ cards: { gap: 8, padding: 8 } });
