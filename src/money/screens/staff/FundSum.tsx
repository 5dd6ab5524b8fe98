import { StyleSheet, View } from 'react-native';
import type { ApiResult } from '@/core/api';
import { orSay } from '@/core/forms';
import { toFixed } from '@/core/numbers';
import { useSums } from '@/core/records';
import { Figure, toast } from '@/core/ui';

export const refused = { fallback: '列表数据获取出错！' };

interface Sum {
  totalMoney?: number;
}

/** The sum over a list of accounts or entries. Neither a search nor a pull asks for it again, unless it was refused. */
export function useFundSum<Query>(ask: (query: Query) => Promise<ApiResult<Sum>>) {
  const { sums, known, load } = useSums((query: Query) =>
    orSay(ask(query), (msg) => toast.fail(msg || refused.fallback)),
  );
  return {
    summary: (
      <View style={styles.sum}>
        <Figure caption="金额合计：" value={known && toFixed(sums?.totalMoney).toFixed(2)} size={24} />
      </View>
    ),
    onReload: load,
  };
}

const styles = StyleSheet.create({
  sum: { paddingHorizontal: 16, paddingVertical: 6, alignItems: 'flex-end' },
});
