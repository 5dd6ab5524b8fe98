import { StyleSheet, View } from 'react-native';
import { Status, type StatusKind, Txt } from '@/core/ui';

/** One caption and what a document has under it. */
export interface CardFact {
  label: string;
  value?: string | number | null;
  /** How much the value matters: quiet as its caption unless given. */
  as?: 'word' | 'number' | 'link' | StatusKind;
}

export function RecordFact({ label, value, as }: CardFact) {
  const shown = value ?? '';
  if (as && as !== 'word' && as !== 'number' && as !== 'link') {
    return (
      <View style={styles.status}>
        <Txt size={12} color="ink2">
          {label}
        </Txt>
        {shown !== '' && <Status kind={as} text={String(shown)} />}
      </View>
    );
  }
  return (
    <Txt size={12} color="ink2">
      {label}
      {as ? (
        <Txt size={as === 'number' ? 15 : 14} bold={as === 'number'} color={as === 'link' ? 'accent' : 'ink'}>
          {shown}
        </Txt>
      ) : (
        shown
      )}
    </Txt>
  );
}

const styles = StyleSheet.create({ status: { flexDirection: 'row', alignItems: 'center' } });
