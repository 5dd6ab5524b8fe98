import { StyleSheet, View } from 'react-native';
import type { NumberLike } from '@/core/numbers';
import { Txt } from '@/core/ui';

interface AmountProps {
  caption: string;
  value: NumberLike;
  /** The number that the group is about. */
  decides?: boolean;
  /** Still to be paid. */
  owed?: boolean;
}

/** An amount on a line of its own, below its caption where they don't fit side by side. */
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

const styles = StyleSheet.create({
  amount: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: 12,
    minHeight: 46,
    paddingLeft: 12,
    paddingRight: 20,
  },
  decides: { minHeight: 54 },
  value: { flexGrow: 1 },
});
