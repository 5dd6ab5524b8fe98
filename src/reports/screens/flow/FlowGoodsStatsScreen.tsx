import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GrowingListView } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { FilterModal, useFilterTabs } from '@/core/pickers';
import { RecordCard, type RecordFacts } from '@/core/records';
import { colors, FilterButton, IconButton, Page, Sheet, TabHeaderView, Txt } from '@/core/ui';
import { useDepartmentTab } from '@/documents';
import type { FlowGoodsStats, FlowGoodsStatsRow } from '../../contract';
import { DaysHead, type Sums, useDays } from '../frame/DaysHead';
import { customers, salesmen } from '../frame/reportTabs';
import { useFlowStats } from './useFlowStats';

const tabs = [customers, { ...salesmen, multiple: false }];

const sums = ({ sumSaleAmount, sumSettleAmount, sumTakesAmount }: FlowGoodsStats): Sums => [
  ['销售额(元)：', toFixed(sumSaleAmount)],
  ['回款额(元)：', toFixed(sumSettleAmount)],
  ['业务提成：', toFixed(sumTakesAmount)],
];

const facts = (row: FlowGoodsStatsRow): RecordFacts => ({
  lines: [
    !!row.customerName && [{ label: '客户：', value: row.customerName, as: 'name' }],
    [{ label: '业务员：', value: row.workerName, as: row.customerName ? 'word' : 'name' }],
    [
      { label: '销售额(元)：', value: toFixed(row.saleAmount), as: 'number' },
      { label: '回款额(元)：', value: toFixed(row.settleAmount), as: 'number' },
    ],
    [{ label: '业务提成(元)：', value: toFixed(row.takesAmount), as: 'number' }],
  ],
});

/** What goods with a shared profit sold and earned, by salesman and by customer. */
export default function FlowGoodsStatsScreen() {
  const [tab, setTab] = useState(0);
  const [days, setDays] = useDays();
  const [warned, setWarned] = useState(false);
  const filter = useFilterTabs([...tabs, ...useDepartmentTab()]);
  const workers = useFlowStats('/data/io/flow/goods/worker', { filter, days, shown: tab === 0 });
  const buyers = useFlowStats('/data/io/flow/goods/customer', { filter, days, shown: tab === 1 });
  const { list, stats } = tab ? buyers : workers;
  const { recountDates = [] } = workers.stats;
  const [startDate, endDate] = days;
  const open = (row: FlowGoodsStatsRow) =>
    openRoute('流量产品销售统计详情', { ...row, date: { startDate, endDate } });

  const buttons = (
    <View style={styles.buttons}>
      <FilterButton count={filter.badge} onPress={filter.open} />
      {recountDates.length > 0 && (
        <IconButton icon={TriangleAlert} label="数据变动" color="accent" onPress={() => setWarned(true)} />
      )}
    </View>
  );
  return (
    <Page
      scroll={false}
      banner={
        <View style={styles.banner}>
          <DaysHead days={days} onChange={setDays} sums={sums(stats)} right={buttons} />
          <TabHeaderView data={['业务员统计', '客户统计']} value={tab} onChange={setTab} />
        </View>
      }
    >
      <GrowingListView
        key={tab}
        list={list}
        row={(row) => <RecordCard row={row} facts={facts} onPress={open} />}
      />
      {filter.visible && <FilterModal {...filter.modal} />}
      <Sheet visible={warned} title="数据变动" onClose={() => setWarned(false)} closeWith="关闭">
        <Txt style={styles.warning}>{` 日期：${recountDates.join('、')} 的数据有变动尚未统计`}</Txt>
      </Sheet>
    </Page>
  );
}

const styles = StyleSheet.create({
  banner: { backgroundColor: colors.group },
  buttons: { alignItems: 'flex-end' },
  warning: { padding: 16 },
});
