import { StyleSheet, View } from 'react-native';
import { type NumberLike, toFixed } from '@/core/numbers';
import { Txt } from '@/core/ui';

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
      <Txt size={14} color="ink2">
        数量:{' '}
        <Txt size={17} bold>
          {toFixed(quantity)}
        </Txt>
      </Txt>
      {amount === undefined ? null : (
        <Txt size={14} color="ink2">
          金额:{' '}
          <Txt size={24} bold>
            {amount}
          </Txt>
        </Txt>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sums: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: 14,
    minHeight: 40,
    paddingTop: 6,
    paddingHorizontal: 16,
  },
  title: { flex: 1 },
});
