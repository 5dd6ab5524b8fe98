import { StyleSheet, View } from 'react-native';
import { type NumberLike, toFixed } from '@/core/numbers';
import { Figure, Txt } from '@/core/ui';

export interface PageSumsProps {
  title: string;
  quantity?: NumberLike;
  /** Left out where the page has no amount. */
  amount?: NumberLike;
}

/** What the lines of a page come to, over its buttons. */
export function PageSums({ title, quantity, amount }: PageSumsProps) {
  return (
    <View style={styles.sums}>
      <Txt bold style={styles.title}>
        {title}
      </Txt>
      <Figure caption="数量:" value={toFixed(quantity)} size={17} />
      {amount === undefined ? null : <Figure caption="金额:" value={amount} size={24} />}
    </View>
  );
}

const styles = StyleSheet.create({
  sums: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'baseline',
    columnGap: 14,
    minHeight: 40,
    paddingTop: 6,
    paddingHorizontal: 16,
  },
  // Its own width stays: the figures take the next line instead.
  title: { flexGrow: 1 },
});
