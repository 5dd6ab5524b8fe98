import { StyleSheet, View } from 'react-native';
import { apiRequest } from '@/core/api';
import { useRouteParams } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { type RecordFacts, RecordList } from '@/core/records';
import { Facts, space, Txt } from '@/core/ui';
import type { FlowGoodsSaleRecord } from '../../contract';
import { shares } from '../../rules/commission';

const facts = (sale: FlowGoodsSaleRecord): RecordFacts => ({
  name: { label: '品名:', value: sale.goodsName },
  lines: [
    [{ label: '客户名称:', value: sale.merchantName, as: 'word' }],
    [{ label: '业务单号：', value: sale.businessCode }],
    [{ label: '单据制单时间：', value: sale.createdTime }],
    [
      { label: '销售额（元）：', value: sale.saleAmount, as: 'number' },
      { label: '回款额（元）：', value: sale.settleAmount, as: 'number' },
    ],
    [{ label: '回款时间：', value: sale.financialTime }],
    [{ label: '分成比例（业务员：公司）：', value: shares(sale.proportion), as: 'word' }],
    [{ label: '业务提成：', value: toFixed(sale.takesAmount), as: 'number' }],
  ],
});

/** The sales behind one row of the statistics. */
export default function FlowGoodsSalesDetailScreen() {
  const { workerId, customerId, workerName, date } = useRouteParams<'流量产品销售统计详情'>();
  return (
    <RecordList
      behaviour={{ pull: 'none' }}
      load={({ size }) =>
        apiRequest('/data/io/flow/goods/detail', {
          ...date,
          workerId,
          customerId,
          pageSize: size,
          currentPage: 1,
        })
      }
      summary={
        <View style={styles.head}>
          <Txt size={16} bold>
            {`${date?.startDate ?? ''}\u2002至\u2002${date?.endDate ?? ''}`}
          </Txt>
          <Facts lines={[[['业务员：', workerName]]]} />
        </View>
      }
      facts={facts}
      back={null}
    />
  );
}

const styles = StyleSheet.create({ head: { paddingHorizontal: 16, paddingVertical: space.m, gap: 2 } });
