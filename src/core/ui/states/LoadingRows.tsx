import { StyleSheet, View } from 'react-native';
import { Txt } from '../Txt';
import { colors, radius, space } from '../theme';

interface Props {
  title?: string;
  rows?: number;
}

/** Stands where a line of text will be. */
export function LoadingBar({ width }: { width: `${number}%` }) {
  return <View style={[styles.bar, { width }]} />;
}

/** Stands where the rows of a list will be, before the first answer. */
export function LoadingRows({ title = '请稍等', rows = 4 }: Props) {
  return (
    <View role="status" style={styles.rows}>
      {Array.from({ length: rows }, (_, index) => (
        <View key={index} style={styles.row}>
          <LoadingBar width="62%" />
          <LoadingBar width="90%" />
          <LoadingBar width="40%" />
        </View>
      ))}
      <Txt size={12} color="ink2" align="center">
        {title}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: space.m },
  row: { gap: space.m, padding: space.l, borderRadius: radius.group, backgroundColor: colors.group },
  bar: { height: 9, borderRadius: radius.chip, backgroundColor: colors.line },
});
