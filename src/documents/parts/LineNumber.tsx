import { StyleSheet, View } from 'react-native';
import { colors, radius, Txt } from '@/core/ui';

/** The number of a line, level with the first line of its goods' name whatever the system's font size. */
export function LineNumber({ value }: { value: number }) {
  return (
    <View style={styles.box}>
      <Txt size={12} bold style={styles.number}>
        {value}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    minWidth: 18,
    marginTop: 2,
    paddingHorizontal: 3,
    alignItems: 'center',
    borderRadius: radius.chip,
    backgroundColor: colors.line,
  },
  number: { lineHeight: 18 },
});
