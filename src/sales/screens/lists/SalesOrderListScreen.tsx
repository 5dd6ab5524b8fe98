import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { toFixed } from '@/core/numbers';
import { RecordList, useSums } from '@/core/records';
import { Figure, Txt } from '@/core/ui';
import { useDepartmentTab } from '@/documents';
import { type OrdersAsked, orderRecords, ordersQuery } from './orderRecords';

export default function SalesOrderListScreen() {
  const { sums, known, load } = useSums((asked: OrdersAsked) =>
    apiRequest('/business/sale/list/sum', ordersQuery(asked)),
  );
  const tabs = [...orderRecords.tabs, ...useDepartmentTab()];
  const summary = (
    <View style={styles.summary}>
      <View style={styles.sums}>
        <Figure caption="数量合计：" value={known && toFixed(sums?.totalNumber)} size={17} />
        <Figure caption="金额合计：" value={known && toFixed(sums?.totalAmount)} size={24} />
      </View>
      <Txt size={12} color="ink2">
        注：真实销售业绩以销售出库单为准，当前页面为销售订单列表。
      </Txt>
    </View>
  );
  // A pull adds up anew, too.
  return <RecordList {...orderRecords} tabs={tabs} onReload={(asked) => load(asked)} summary={summary} />;
}

const styles = StyleSheet.create({
  summary: { paddingHorizontal: 16, paddingBottom: 8 },
  sums: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 12,
  },
});
