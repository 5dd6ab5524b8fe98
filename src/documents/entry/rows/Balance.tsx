import { StyleSheet, View } from 'react-native';
import { type NumberLike, toFixed } from '@/core/numbers';
import { Figure } from '@/core/ui';

interface PairProps {
  /** Captions and amounts, false while nobody knows them; a false pair is left out. */
  figures: readonly (false | readonly [caption: string, value: NumberLike | false])[];
}

/** Two amounts that belong together, on one line. */
export function FigurePair({ figures }: PairProps) {
  return (
    <View style={styles.pair}>
      {figures.map(
        (figure) =>
          figure && (
            <Figure key={figure[0]} caption={figure[0]} value={figure[1] !== false && toFixed(figure[1])} />
          ),
      )}
    </View>
  );
}

interface BalanceProps {
  /** "资金" or "费用". */
  of: string;
  usable: NumberLike;
  /** Left out where the document need not use any of it. */
  left?: number;
}

/** What a balance of the customer or supplier holds before and after this document. */
export function Balance({ of, usable, left }: BalanceProps) {
  return <FigurePair figures={[[`可用${of}：`, usable], left !== undefined && [`${of}余额：`, left]]} />;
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
