import { Pressable, StyleSheet, View } from 'react-native';
import { PhotoStrip } from '@/core/pickers';
import type { StoredFile } from '@/core/storedFile';
import { card, Facts, type FactsProps, space, Txt } from '@/core/ui';

interface Props<Row> {
  row: Row;
  title?: string;
  lines: FactsProps['lines'];
  selected: boolean;
  onPress: (row: Row) => void;
  /** Under their captions, where there are several kinds. */
  pictures: readonly { caption?: string; files: readonly StoredFile[] }[];
}

/** Certificates in a list: a tap on a picture shows it, one on the rest offers what can be done. */
export function CertificateCard<Row>({ row, title, lines, selected, onPress, pictures }: Props<Row>) {
  return (
    <View style={[card.frame, styles.card, selected && card.selected]}>
      <Pressable
        role="button"
        onPress={() => onPress(row)}
        style={({ pressed }) => [styles.words, pressed && card.pressed]}
      >
        <Txt size={16} bold>
          {title}
        </Txt>
        <Facts lines={lines} />
      </Pressable>
      <View style={styles.pictures}>
        {pictures.map(({ caption, files }, index) => (
          <View key={caption ?? index} style={caption ? styles.half : undefined}>
            {caption ? (
              <Txt size={14} color="ink2" style={styles.caption}>
                {caption}
                {files.length === 0 && <Txt size={14}>无</Txt>}
              </Txt>
            ) : null}
            <PhotoStrip files={files} />
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: space.m,
  },
  words: { gap: space.xs, padding: space.l },
  pictures: { flexDirection: 'row', flexWrap: 'wrap' },
  half: { width: '50%' },
  caption: { paddingHorizontal: space.l, paddingBottom: space.m },
});
