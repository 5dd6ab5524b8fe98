import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props {
  /** The name. */
  children: ReactNode;
  button: ReactNode;
}

/** A name with a button at the end of its line; what stands below has the whole width. */
export function NameLine({ children, button }: Props) {
  return (
    <View style={styles.line}>
      <View style={styles.name}>{children}</View>
      <View style={styles.button}>{button}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The button is higher than a line of text, and its lower part lies over the next one.
  line: { flexDirection: 'row', zIndex: 1 },
  name: { flex: 1 },
  button: { marginVertical: -11, marginRight: -10 },
});
