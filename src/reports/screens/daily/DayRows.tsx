import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { toFixed } from '@/core/numbers';
import { EmptyView, type Fact, Facts, Group, space, Txt } from '@/core/ui';
import { useDrawnParts } from '@/documents';
import type { DailyReport } from '../../contract';
import {
  type BrandDailyRow,
  type DayPage,
  type dayColumns,
  type GoodsDailyRow,
  inOrder,
  percent,
  type WorkerDailyRow,
} from '../../rules/dailyReport';

interface Props {
  page: DayPage;
  report: DailyReport;
  columns: typeof dayColumns;
}

/** The best-selling hundred tell enough. */
const goodsShown = 100;

/** What a row is read for; the other figures explain it. */
const main = (value: string | number | undefined) => (
  <Txt size={16} bold>
    {value}
  </Txt>
);

const workerLines = (row: WorkerDailyRow, place: number): Fact[][] => [
  [
    ['业务员：', main(row.workerName)],
    ['排名：', place + 1],
  ],
  [
    ['销售额：', main(toFixed(row.totalSale))],
    ['退货额(元)：', toFixed(row.totalReturn)],
  ],
  [
    ['开单数量：', row.customerNumber],
    ['客单价：', toFixed(row.customerBusinessPrice)],
  ],
  [
    ['毛利额：', main(toFixed(row.totalGrossProfit))],
    ['毛利率：', `${percent(row.totalGrossMargin)}%`],
  ],
];

export function DayRows({ page, report, columns }: Props) {
  const { workerDailyList = [], brandSales = [], goodsSales = [] } = report;
  const rows: ReactElement[] = {
    workers: () =>
      workerDailyList.map((row, place) => <DayRow key={place} lines={workerLines(row, place)} />),
    brands: () =>
      inOrder<BrandDailyRow>(brandSales, columns.brands).map(({ brandName = '', sale, gross }, place) => (
        <DayRow
          key={place}
          title={`${place + 1}.${brandName}`}
          lines={[
            [
              ['销售额：', main(toFixed(sale))],
              ['毛利额：', toFixed(gross)],
            ],
          ]}
        />
      )),
    goods: () =>
      inOrder<GoodsDailyRow>(goodsSales, columns.goods)
        .slice(0, goodsShown)
        .map(({ goodsName = '', sale }, place) => (
          <DayRow
            key={place}
            title={`${place + 1}.${goodsName}`}
            lines={[[['销售额：', main(toFixed(sale))]]]}
          />
        )),
  }[page]();
  const { drawn } = useDrawnParts([rows]);
  return rows.length > 0 ? <Group divided>{drawn[0]}</Group> : <EmptyView />;
}

function DayRow({ title, lines }: { title?: string; lines: readonly (readonly Fact[])[] }) {
  return (
    <View style={styles.row}>
      {title && <Txt bold>{title}</Txt>}
      <Facts lines={lines} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 2, paddingHorizontal: space.l, paddingVertical: space.m },
});
