import { StyleSheet, View } from 'react-native';
import { type NumberLike, toFixed } from '@/core/numbers';
import { Txt } from '@/core/ui';

interface AmountProps {
  caption: string;
  value: NumberLike;
  /** The number that the group is about. */
  decides?: boolean;
  /** Still to be paid. */
  owed?: boolean;
}

export function Amount({ caption, value, decides, owed }: AmountProps) {
  return (
    <View style={[styles.amount, decides && styles.decides]}>
      <Txt color={decides ? 'ink' : 'ink2'} bold={decides}>
        {caption}
      </Txt>
      <Txt size={decides ? 28 : 17} bold fit align="right" color={owed ? 'out' : 'ink'} style={styles.value}>
        {value || 0}
      </Txt>
    </View>
  );
}

interface BalanceProps {
  /** "资金" or "费用". */
  of: string;
  usable: NumberLike;
  left: number;
}

/** What a balance of the customer holds before and after this document. */
export function Balance({ of, usable, left }: BalanceProps) {
  return (
    <View style={styles.pair}>
      <Txt size={14} color="ink2">
        可用{of}：<Txt bold>{toFixed(usable)}</Txt>
      </Txt>
      <Txt size={14} color="ink2">
        {of}余额：<Txt bold>{toFixed(left)}</Txt>
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  amount: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 46,
    paddingLeft: 12,
    paddingRight: 20,
  },
  decides: { minHeight: 54 },
  value: { flex: 1 },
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
