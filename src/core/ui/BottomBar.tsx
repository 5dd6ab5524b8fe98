import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { InBottomBar } from './Button';
import { colors } from './theme';
import { useBottomInset } from './useInsets';

interface Props {
  /** Totals above the buttons. */
  above?: ReactNode;
  children?: ReactNode;
}

export function BottomBar({ above, children }: Props) {
  const paddingBottom = useBottomInset();
  return (
    <View style={[styles.bar, { paddingBottom }]}>
      {above}
      {children ? (
        <View style={styles.row}>
          <InBottomBar value={true}>{children}</InBottomBar>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: colors.group, borderTopWidth: 1, borderTopColor: colors.line },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8, paddingVertical: 6 },
});
