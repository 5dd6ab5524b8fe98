import { StyleSheet, View } from 'react-native';
import { type NumberLike, toFixed } from '@/core/numbers';
import { Figure } from '@/core/ui';

interface BalanceProps {
  /** "资金" or "费用". */
  of: string;
  usable: NumberLike;
  /** Left out where the document need not use any of it. */
  left?: number;
}

/** What a balance of the customer or supplier holds before and after this document. */
export function Balance({ of, usable, left }: BalanceProps) {
  return (
    <View style={styles.pair}>
      <Figure caption={`可用${of}：`} value={toFixed(usable)} />
      {left === undefined ? null : <Figure caption={`${of}余额：`} value={toFixed(left)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  pair: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 12,
    paddingVertical: 7,
    paddingLeft: 12,
    paddingRight: 20,
  },
});
