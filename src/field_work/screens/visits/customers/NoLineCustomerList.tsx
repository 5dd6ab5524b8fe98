import ArrowDown from 'lucide-react-native/icons/arrow-down';
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import { useMemo, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { apiRequest } from '@/core/api';
import { useLeave } from '@/core/nav';
import { colors, space, Txt, touch } from '@/core/ui';
import { type BillingOrder, billingInterval, byBillingInterval } from '../../../rules/visits/nearbyCustomers';
import { type ListedCustomer, VisitCustomerList, type VisitCustomersKind } from './VisitCustomerList';

interface Row extends ListedCustomer {
  kdjg: number | '';
}

const kind: VisitCustomersKind<Row> = {
  load: async (keyword) => {
    const { item = [], ...answer } = await apiRequest('/customer/visit/no/line/customers', { keyword });
    const now = new Date();
    return {
      ...answer,
      item: item.map((row) => ({ ...row, kdjg: billingInterval(row.lastBillingTime, now) })),
    };
  },
  event: '拜访客户',
  unlocated: 'search',
  refused: 'fail',
  empty: '暂无数据',
  figure: ({ kdjg }) => (kdjg ? `${kdjg}(天)` : ''),
  line: { visitlineId: '', visitlineName: '' },
  noRoute: '该客户没有设置经纬度，无法导航',
};

/** The customers of no line: those who bought longest ago come first, or last. */
export function NoLineCustomerList() {
  useLeave({ to: '应用' });
  const [order, setOrder] = useState<BillingOrder>('down');
  const ordered = useMemo(
    () => ({
      ...kind,
      arrange: (rows: Parameters<typeof byBillingInterval<Row & { distance: string }>>[0]) =>
        byBillingInterval(rows, order),
    }),
    [order],
  );
  const Arrow = order === 'down' ? ArrowDown : ArrowUp;
  return (
    <VisitCustomerList
      kind={ordered}
      left={
        <Pressable
          role="button"
          aria-label={`开单间隔 ${order === 'down' ? '从长到短' : '从短到长'}`}
          onPress={() => setOrder(order === 'down' ? 'up' : 'down')}
          style={styles.order}
        >
          <Txt size={14} bold color="accent">
            开单间隔
          </Txt>
          <Arrow size={16} color={colors.accent} />
        </Pressable>
      }
    />
  );
}

const styles = StyleSheet.create({
  order: { flexDirection: 'row', alignItems: 'center', minHeight: touch, paddingRight: space.m },
});
