import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme';
import { useLayer } from './layers';
import { Overlay } from './Overlay';
import { ToastView } from './ToastView';

interface Props {
  label: string;
  onBack: () => void;
  children: ReactNode;
}

/** A screen that must be seen while a sheet of the one below is open. The sheet stays as it is underneath. */
export function PageOver({ label, onBack, children }: Props) {
  const topmost = useLayer(onBack);
  return (
    <Overlay label={label} onBack={onBack}>
      <View style={styles.page}>{children}</View>
      {topmost && <ToastView />}
    </Overlay>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.ground } });
