import { useRoute } from '@react-navigation/native';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useLogin } from '@/core/login';
import { toFixed } from '@/core/numbers';
import { FilterModal, SortPicker } from '@/core/pickers';
import {
  colors,
  DatePicker,
  Facts,
  FilterButton,
  Group,
  LoadingView,
  Page,
  Refused,
  Sheet,
  space,
  TabHeaderView,
  Txt,
  touch,
} from '@/core/ui';
import { chosenColumn, type DayPage, type SortedColumn, salesmanTotals } from '../../rules/dailyReport';
import { DayFigures } from './DayFigures';
import { DayRows } from './DayRows';
import { useDailyReport } from './useDailyReport';

const pages: readonly [DayPage, string][] = [
  ['workers', '业务员日报'],
  ['brands', '品牌日报'],
  ['goods', '商品日报'],
];

/** A screen of its own, and a part of the applications' page. */
export default function DailyBusinessReportScreen() {
  // There it outlives a change of the user, who must not see the former one's figures. Who is known from the last time
  // stays the same while the service signs him in.
  const user = useLogin(({ offlineLogin }) => offlineLogin.loginPhone);
  return <DailyBusinessReport key={user} />;
}

function DailyBusinessReport() {
  const embedded = useRoute().name !== '经营日报';
  const { report, list, queryDate, setDate, columns, setColumns, filter } = useDailyReport();
  const [page, setPage] = useState<DayPage>('workers');
  const [open, setOpen] = useState<'date' | 'sort' | 'totals'>();
  const close = () => setOpen(undefined);
  const sorted = chosenColumn(columns[page]) ? 1 : 0;
  const { workerDailyList = [] } = report ?? {};
  // A new day begins without rows: there is nothing to add up, which is not 0.
  if (open === 'totals' && !workerDailyList.length) setOpen(undefined);

  const head = (
    <Group
      title="经营日报"
      right={
        <>
          {filter && <FilterButton count={filter.badge} onPress={filter.open} />}
          <Link text={queryDate} icon onPress={() => setOpen('date')} />
        </>
      }
    >
      <DayFigures report={report ?? {}} />
    </Group>
  );
  const content = (
    <View style={styles.parts}>
      {head}
      <View>
        <TabHeaderView
          data={pages.map(([, title]) => title)}
          value={pages.findIndex(([name]) => name === page)}
          onChange={(index) => setPage(pages[index]?.[0] ?? page)}
        />
        <View style={styles.links}>
          {page === 'workers' && workerDailyList.length > 0 ? (
            <Link text="合计" onPress={() => setOpen('totals')} />
          ) : (
            <View />
          )}
          <Link text={sorted ? '排序 1' : '排序'} onPress={() => setOpen('sort')} />
        </View>
        {report ? (
          <DayRows key={page} page={page} report={report} columns={columns} />
        ) : (
          list.refusedText && <Refused text={list.refusedText} onRetry={list.reload} />
        )}
      </View>
    </View>
  );
  return (
    <>
      {embedded ? content : <Page onRefresh={list.reload}>{content}</Page>}
      <LoadingView loading={list.loading} />
      <DatePicker visible={open === 'date'} value={queryDate} onPick={setDate} onClose={close} />
      <SortPicker
        visible={open === 'sort'}
        data={columns[page]}
        multiple={false}
        close={(changed) => {
          if (changed) setColumns({ ...columns, [page]: changed as SortedColumn[] });
          else close();
        }}
      />
      <Totals visible={open === 'totals'} rows={workerDailyList} onClose={close} />
      {filter && <FilterModal {...filter.modal} />}
    </>
  );
}

function Link({ text, icon, onPress }: { text: string; icon?: boolean; onPress: () => void }) {
  return (
    <Pressable role="button" onPress={onPress} style={styles.link}>
      <Txt bold color="accent">
        {text}
      </Txt>
      {icon && <CalendarDays size={18} color={colors.accent} />}
    </Pressable>
  );
}

interface TotalsProps {
  visible: boolean;
  rows: Parameters<typeof salesmanTotals>[0];
  onClose: () => void;
}

function Totals({ visible, rows, onClose }: TotalsProps) {
  const { sale, returned, profit, margin, orders, perOrder } = salesmanTotals(rows);
  return (
    <Sheet visible={visible} title="业务员合计" onClose={onClose} closeWith="关闭">
      <View style={styles.totals}>
        <Facts
          size={15}
          lines={[
            [
              ['销售额：', toFixed(sale)],
              ['退货额：', toFixed(returned)],
            ],
            [
              ['毛利额：', toFixed(profit)],
              ['客单价：', toFixed(perOrder)],
            ],
            [
              ['开单数量：', toFixed(orders)],
              ['毛利率：', `${toFixed(margin)}%`],
            ],
          ]}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  parts: { gap: space.m },
  links: { flexDirection: 'row', justifyContent: 'space-between' },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: touch,
    minWidth: touch,
    paddingHorizontal: space.m,
  },
  totals: { gap: space.s, padding: 16 },
});
