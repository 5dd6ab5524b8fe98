/*
 * Lays out one found item as a card: picture at the left, name and facts beside it, and a row of
 * links below. The caller supplies the links as nodes, usually built with `CardLink`, which turns
 * into plain text when it has no handler.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, Facts, type FactsProps, radius, space, Txt, touch } from '@/core/ui';
import { GoodsPicture, goodsPictureSide } from '@/documents';

interface Props {
  /** Relative to the image server. */
  url?: string;
  name: string;
  /** What may lead on from here, below the picture. */
  links: ReactNode;
  lines: FactsProps['lines'];
}

/** Goods that were found, with their picture. */
export function ResultCard({ url = '', name, lines, links }: Props) {
  return (
    <View style={styles.card}>
      <View style={styles.goods}>
        <GoodsPicture url={url} />
        <View style={styles.words}>
          <Txt size={16} bold>
            {name}
          </Txt>
          <Facts lines={lines} beside={goodsPictureSide + space.m} />
        </View>
      </View>
      <View style={styles.links}>{links}</View>
    </View>
  );
}

interface LinkProps {
  caption: string;
  text: string;
  /** Without it the text is for reading only. */
  onPress?: () => void;
}

export function CardLink({ caption, text, onPress }: LinkProps) {
  // Built once for both forms below, so the link and the plain text differ only in colour and in
  // whether they can be pressed.
  const words = (
    <Txt size={12} color="ink2">
      {caption}
      <Txt size={14} color={onPress ? 'accent' : 'ink'}>
        {text}
      </Txt>
    </Txt>
  );
  if (!onPress) return <View style={styles.link}>{words}</View>;
  return (
    <Pressable role="link" onPress={onPress} style={styles.link}>
      {words}
    </Pressable>
  );
}

/**
 * The gap in `goods` is counted again in the `beside` width given to `Facts`, so change both
 * together. `minWidth: 0` lets the words shrink beside the picture instead of being pushed wider
 * by long text.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: space.m,
    paddingHorizontal: 10,
    paddingTop: 10,
    borderRadius: radius.group,
    backgroundColor: colors.group,
  },
  goods: { flexDirection: 'row', gap: space.m },
  words: { flex: 1, gap: space.xs, minWidth: 0 },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space.m },
  link: { minHeight: touch, maxWidth: '100%', justifyContent: 'center' },
});
