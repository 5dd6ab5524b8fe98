import { StyleSheet, View } from 'react-native';
import { space, Txt, useRoomForThree } from '@/core/ui';
import type { DailyReport } from '../../contract';

const figures = [
  ['销售额', 'totalSale'],
  ['退货额', 'totalReturn'],
  ['毛利额', 'totalGrossProfit'],
  ['库存金额', 'stockMoney'],
  ['应出勤人数', 'requiredDutyNumber'],
  ['实出勤人数', 'actualDutyNumber'],
] as const;

/** Six figures, three or two in a row. */
export function DayFigures({ report }: { report: DailyReport }) {
  const width = useRoomForThree() ? '33.3%' : '50%';
  return (
    <View style={styles.figures}>
      {figures.map(([caption, field]) => (
        <View key={field} style={[styles.figure, { width }]}>
          <Txt size={12} color="ink2">
            {caption}
          </Txt>
          <Txt size={17} bold fit>
            {report[field] ?? ''}
          </Txt>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.m, padding: space.l, paddingTop: 0 },
  figure: { paddingRight: space.m },
});
