import { StyleSheet, View } from 'react-native';
import { NameFirst, space, Txt } from '@/core/ui';

interface Props {
  title: string;
  /** How long the title may be. */
  lines?: number;
  beside?: string;
  /** Below the title, at the left. */
  by?: string;
  /** Below the title, at the right. */
  at?: string;
}

/** What a list of the portal tells of a post. */
export function Headline({ title, lines = 1, beside, by, at }: Props) {
  return (
    <>
      <View style={styles.line}>
        <Txt size={16} bold lines={lines} style={styles.long}>
          {title}
        </Txt>
        {beside ? (
          <Txt size={14} color="ink2" lines={1} style={styles.beside}>
            {beside}
          </Txt>
        ) : null}
      </View>
      {by || at ? (
        <NameFirst
          letters={by?.length}
          number={
            at && (
              <Txt size={12} color="ink2" style={styles.at}>
                {at}
              </Txt>
            )
          }
        >
          <Txt size={14} color="ink2" style={styles.by}>
            {by}
          </Txt>
        </NameFirst>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'baseline', gap: space.m, minHeight: 22 },
  long: { flex: 1 },
  by: { minHeight: 22 },
  // Level with the text beside it.
  at: { lineHeight: 20 },
  beside: { maxWidth: '45%' },
});
