import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { toFixed } from '@/core/numbers';
import { Txt } from '@/core/ui';
import { DocumentRecords, type RecordsQuery, useDepartmentTab } from '@/documents';
import type { SalesOrderSums } from '../../contract';
import { orderRecords, ordersQuery } from './orderRecords';

export default function SalesOrderListScreen() {
  const [sums, setSums] = useState<Partial<SalesOrderSums>>({});
  const newest = useRef(0);
  const loadSums = useCallback(async (query: RecordsQuery) => {
    const ticket = ++newest.current;
    const { code, item } = await apiRequest('/business/sale/list/sum', ordersQuery(query));
    if (code === 0 && ticket === newest.current) setSums(item ?? {});
  }, []);
  const tabs = [...orderRecords.tabs, ...useDepartmentTab()];
  return (
    <DocumentRecords {...orderRecords} tabs={tabs} onReload={loadSums} summary={<Summary {...sums} />} />
  );
}

function Summary({ totalNumber, totalAmount }: Partial<SalesOrderSums>) {
  return (
    <View style={styles.summary}>
      <View style={styles.sums}>
        <Txt size={14} color="ink2">
          数量合计：
          <Txt size={17} bold>
            {toFixed(totalNumber)}
          </Txt>
        </Txt>
        <Txt size={14} color="ink2">
          金额合计：
          <Txt size={24} bold>
            {toFixed(totalAmount)}
          </Txt>
        </Txt>
      </View>
      <Txt size={12} color="ink2">
        注：真实销售业绩以销售出库单为准，当前页面为销售订单列表。
      </Txt>
    </View>
  );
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
