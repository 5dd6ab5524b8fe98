import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { apiRequest } from '@/core/api';
import { toFixed } from '@/core/numbers';
import { type RecordFacts, RecordList, useSums } from '@/core/records';
import { Txt } from '@/core/ui';
import { useDepartmentTab } from '@/documents';
import type { FlowGoods } from '../../contract';
import { wholeShares } from '../../rules/commission';

const facts = (goods: FlowGoods): RecordFacts => ({
  name: { label: '品名：', value: goods.goodsName },
  lines: [
    [
      { label: '条码：', value: goods.barcode },
      { label: '品牌：', value: goods.brandName },
    ],
    [
      { label: '箱规：', value: goods.packNorms },
      { label: '单位：', value: goods.unit },
    ],
    [{ label: '成本价：', value: goods.arrivePrice, as: 'number' }],
    [{ label: '分成规则：' }],
    ...(goods.items ?? []).map(({ proportion }) => [
      { label: '提成比例(%)--员工:公司', value: wholeShares(proportion), as: 'word' as const },
    ]),
  ],
});

/** The goods whose profit the company shares with the salesman. */
export default function FlowGoodsManagementScreen() {
  const { sums: rule, known, load: loadRule } = useSums((_: null) => apiRequest('/flow/goods/get/rule', {}));
  useEffect(() => void loadRule(null), [loadRule]);
  return (
    <RecordList
      placeholder="品名、品牌"
      tabs={useDepartmentTab()}
      load={({ text, size, filters }) =>
        apiRequest('/flow/goods/list', {
          condition: text,
          currentPage: 1,
          pageSize: size,
          departIds: filters.营销部门,
        })
      }
      summary={
        <Txt size={12} color="ink2" style={styles.rule}>
          {'销售单>='}
          <Red>{known ? toFixed(rule?.overdueDays) : '–'}</Red>
          （天） 未完成收款时,分成规则按照业务员：公司（<Red>10</Red>：<Red>90</Red>
          ）的比例*销售毛利额执行。
        </Txt>
      }
      facts={facts}
    />
  );
}

function Red({ children }: { children: number | string }) {
  return (
    <Txt size={12} color="out">
      {children}
    </Txt>
  );
}

const styles = StyleSheet.create({ rule: { paddingHorizontal: 16, paddingBottom: 8 } });
