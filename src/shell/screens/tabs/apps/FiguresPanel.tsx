import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOperations } from '@/core/login';
import { openRoute, routeRow, useWhileShown } from '@/core/nav';
import { Group, TabHeaderView, toast, touch } from '@/core/ui';
import { type Measure, monthMeasures, todayMeasures } from '../../../rules/rewards';
import { LazyScreen } from '../../frame/LazyScreen';
import { MeasurePage } from './MeasurePage';
import { useFigures } from './useFigures';

const report = '经营日报';
const firstPage = '当日数据';
const read = ['查看'];

export function FiguresPanel() {
  const { figures, rowsOf } = useFigures();
  const whileShown = useWhileShown();
  const reportScreen = routeRow(report)?.screen;
  const allowed = useOperations('报表', report, read);
  const pages = allowed?.length ? [report, firstPage, '当月数据'] : [firstPage, '当月数据'];
  const [chosen, setChosen] = useState(firstPage);
  const shown = pages.includes(chosen) ? chosen : firstPage;

  const openRows = async (
    { opens, part, field, reward, bareRows, title, label }: Measure,
    isDay: boolean,
  ) => {
    if (opens) {
      openRoute(opens);
      return;
    }
    const rows = await whileShown(rowsOf(isDay ? 'today' : 'month', part));
    if (rows?.code === 0)
      openRoute('详情', {
        data: rows.item,
        clickName: field,
        rewardName: (!bareRows && reward) || '',
        clickNameZhCn: title ?? label,
        isDay,
      });
    else if (rows) toast.fail(rows.msg ?? '');
  };

  return (
    <Group>
      <View style={styles.tabs}>
        {/* A page that came later would move the others from under the user's finger. */}
        {allowed && (
          <TabHeaderView
            data={pages}
            value={pages.indexOf(shown)}
            onChange={(index) => setChosen(pages[index] ?? shown)}
          />
        )}
      </View>
      {shown === report && reportScreen && (
        <View style={styles.report}>
          <LazyScreen load={reportScreen} />
        </View>
      )}
      {shown === firstPage && (
        <MeasurePage
          heading="奖励金额："
          measures={todayMeasures}
          replies={figures.today}
          onPress={(measure) => openRows(measure, true)}
        />
      )}
      {shown === '当月数据' && (
        <MeasurePage
          heading="（不含当日数据）奖励金额："
          measures={monthMeasures}
          replies={figures.month}
          onPress={(measure) => openRows(measure, false)}
        />
      )}
    </Group>
  );
}

const styles = StyleSheet.create({ tabs: { minHeight: touch + 1 }, report: { minHeight: 320 } });
