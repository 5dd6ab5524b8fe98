/*
 * Lays out labelled kinds of certificate in two columns, each with its first file, or with 无 where
 * that file is missing or has no url.
 */
import { StyleSheet, View } from 'react-native';
import { FileStrip } from '@/core/pickers';
import type { StoredFile } from '@/core/storedFile';
import { space, Txt } from '@/core/ui';

/** The first file of each kind, two kinds beside one another. */
export function FirstFiles({
  kinds,
}: {
  /**
   * The label is also the key, so it has to be unique.
   */
  kinds: readonly { label: string; files?: readonly StoredFile[] }[];
}) {
  return (
    <View style={styles.kinds}>
      {kinds.map(({ label, files = [] }) => (
        <View key={label} style={styles.kind}>
          <Txt size={14} color="ink2">
            {label}
            {files[0]?.url ? null : <Txt size={14}>无</Txt>}
          </Txt>
          <FileStrip files={files.slice(0, 1)} height={70} />
        </View>
      ))}
    </View>
  );
}

/**
 * Two halves fill the row exactly; a column gap would push the second onto the next line, hence
 * rowGap alone.
 */
const styles = StyleSheet.create({
  kinds: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.m },
  kind: { width: '50%', gap: space.xs },
});
