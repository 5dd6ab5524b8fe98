import { StyleSheet, View } from 'react-native';
import { Status, type StatusKind, spaced, Txt, type TxtProps } from '../ui';

/** One caption and what a document has under it. */
export interface CardFact {
  label: string;
  value?: string | number | null;
  /** How much the value matters: quiet as its caption unless given. */
  as?: Weight | StatusKind;
  /** A longer text ends in an ellipsis. */
  lines?: 1;
}

type Weight = 'word' | 'link' | 'number' | 'name' | 'amount';

const weights: Record<Weight, Pick<TxtProps, 'size' | 'bold' | 'color'>> = {
  word: { size: 14 },
  link: { size: 14, color: 'accent' },
  number: { size: 15, bold: true },
  name: { size: 16, bold: true },
  amount: { size: 20, bold: true },
};

const isWeight = (as: Weight | StatusKind): as is Weight => as in weights;

export function RecordFact({ label, value, as, lines }: CardFact) {
  const shown = value ?? '';
  if (as && !isWeight(as)) {
    return (
      <View style={styles.status}>
        <Txt size={12} color="ink2">
          {spaced(label)}
        </Txt>
        {shown !== '' && <Status kind={as} text={String(shown)} />}
      </View>
    );
  }
  return (
    <Txt size={12} color="ink2" lines={lines}>
      {spaced(label)}
      {as ? <Txt {...weights[as]}>{shown}</Txt> : shown}
    </Txt>
  );
}

const styles = StyleSheet.create({ status: { flexDirection: 'row', alignItems: 'center' } });
