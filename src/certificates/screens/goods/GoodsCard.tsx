import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { card, Facts, type FactsProps, space, Txt, touch } from '@/core/ui';

interface Props {
  name?: string;
  lines: FactsProps['lines'];
  producer?: string;
  selected?: boolean;
  onPress: () => void;
  onProducer: () => void;
  children?: ReactNode;
}

/** A goods whose manufacturer has licences of his own to look at. */
export function GoodsCard({ name, lines, producer, selected, onPress, onProducer, children }: Props) {
  return (
    <View style={[card.frame, styles.card, selected && card.selected]}>
      <Pressable
        role="button"
        onPress={onPress}
        style={({ pressed }) => [styles.words, pressed && card.pressed]}
      >
        <Txt size={16} bold>
          {name}
        </Txt>
        <Facts lines={lines} />
      </Pressable>
      {children}
      <Pressable role="button" disabled={!producer} onPress={onProducer} style={styles.producer}>
        <Txt color="ink2">
          生产厂家：
          <Txt color="accent">{producer}</Txt>
        </Txt>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: space.m,
  },
  words: { gap: space.xs, padding: space.l, paddingBottom: space.xs },
  producer: { justifyContent: 'center', minHeight: touch, paddingHorizontal: space.l },
});
