import { StyleSheet, View } from 'react-native';
import { Status, type StatusKind, spaced, Txt } from '@/core/ui';

const kinds: Readonly<Record<number, StatusKind>> = { 1: 'draft', 2: 'waiting', 3: 'audit', 4: 'done' };

interface Props {
  status: number | undefined;
  /** Its name, which differs from screen to screen. */
  text: string;
}

/** How far a display has come. */
export function UnitStatus({ status, text }: Props) {
  return (
    <View style={styles.line}>
      <Txt size={14} color="ink2" style={styles.caption}>
        {spaced('状态:')}
      </Txt>
      <Status kind={kinds[status ?? 1] ?? 'warning'} text={text} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  caption: { flexShrink: 0 },
});
