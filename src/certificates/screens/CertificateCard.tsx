import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { card, Facts, type FactsProps, space, Txt } from '@/core/ui';

interface Props {
  title?: string;
  lines: FactsProps['lines'];
  selected?: boolean;
  /** A card without it is for reading only. */
  onPress?: () => void;
  /** The files, with presses of their own. */
  children?: ReactNode;
}

/** Certificates in a list: a tap on a file shows it, one anywhere else offers what can be done. */
export function CertificateCard({ title, lines, selected, onPress, children }: Props) {
  const words = (
    <>
      {title !== undefined && (
        <Txt size={16} bold>
          {title}
        </Txt>
      )}
      <Facts lines={lines} />
    </>
  );
  if (!onPress)
    return (
      <View style={[card.frame, styles.card]}>
        <View style={styles.words}>{words}</View>
        {children}
      </View>
    );
  return (
    // Screen readers need the files beside the button, not in it.
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={onPress}
      style={({ pressed }) => [card.frame, styles.card, pressed && card.pressed, selected && card.selected]}
    >
      <Pressable role="button" onPress={onPress} style={styles.words}>
        {words}
      </Pressable>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m, marginHorizontal: space.m, padding: 10 },
  words: { gap: space.xs },
});
