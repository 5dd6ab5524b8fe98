import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius, space, Txt } from '@/core/ui';
import { GoodsPicture } from '@/documents';

interface Props {
  /** Relative to the image server. */
  url?: string;
  name: string;
  children: ReactNode;
}

/** Goods that were found, with their picture. */
export function ResultCard({ url = '', name, children }: Props) {
  return (
    <View style={styles.card}>
      <GoodsPicture url={url} />
      <View style={styles.words}>
        <Txt size={16} bold lines={2}>
          {name}
        </Txt>
        {children}
      </View>
    </View>
  );
}

/** A word within a text that leads somewhere. */
export function Link({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Txt size={14} color="accent" role="link" onPress={onPress}>
      {text}
    </Txt>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: space.m,
    marginHorizontal: space.m,
    padding: 10,
    borderRadius: radius.group,
    backgroundColor: colors.group,
  },
  words: { flex: 1, gap: space.xs, minWidth: 0 },
});
