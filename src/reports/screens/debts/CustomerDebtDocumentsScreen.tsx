import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { useRouteParams } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { type RecordFacts, RecordList } from '@/core/records';
import { Facts, Figure, space } from '@/core/ui';
import type { DebtDocument } from '../../contract';

const facts = ({ code, debt, createdTime }: DebtDocument): RecordFacts => ({
  name: { label: '单据编号：', value: code },
  amount: { label: '欠款额：', value: toFixed(debt) },
  lines: [[{ label: '单据制单时间：', value: createdTime }]],
});

/** The documents that a customer has not paid. */
export default function CustomerDebtDocumentsScreen() {
  const { customerId, workerId, workerName, customerName, debt } = useRouteParams<'客户欠款单据详情'>();
  return (
    <RecordList
      behaviour={{ pull: 'none' }}
      load={({ size }) =>
        apiRequest('/data/io/customer/debt/item/list', {
          currentPage: 1,
          customerId,
          pageSize: size,
          sortList: [],
          workerId,
        })
      }
      summary={
        <View style={styles.head}>
          <Facts
            lines={[
              [
                ['业务员:', `\u2002${workerName ?? ''}`],
                ['客户:', `\u2002${customerName ?? ''}`],
              ],
            ]}
          />
          <Figure caption={'总欠款:\u2002'} value={toFixed(debt)} size={24} />
        </View>
      }
      facts={facts}
      back={null}
    />
  );
}

const styles = StyleSheet.create({ head: { paddingHorizontal: 16, paddingVertical: space.m, gap: 2 } });
