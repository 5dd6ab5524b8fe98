import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { card } from '@/core/ui';
import { GoodsPicture } from '../parts/GoodsPicture';

interface Props {
  url?: string | null;
  /** Its row sheet is open. */
  selected: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** One goods in a list, with its picture; a tap on the rest opens what can be done with it. */
export function PicturedCard({ url, selected, onPress, children }: Props) {
  const picture = <GoodsPicture url={url ?? ''} />;
  return (
    <View style={[card.frame, styles.row, selected && card.selected]}>
      {url ? picture : null}
      <Pressable
        role="button"
        onPress={onPress}
        style={({ pressed }) => [styles.rest, pressed && card.pressed]}
      >
        {/* Only a real picture opens by itself. */}
        {url ? null : picture}
        <View style={styles.words}>{children}</View>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 9,
    marginHorizontal: 8,
    padding: 8,
  },
  rest: { flex: 1, flexDirection: 'row', gap: 9 },
  words: { flex: 1, gap: 2, minWidth: 0 },
});
