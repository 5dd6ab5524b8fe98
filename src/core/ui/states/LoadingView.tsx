import { StyleSheet, View } from 'react-native';
import { ToastBox } from '../overlay/ToastView';

interface Props {
  loading: boolean;
  title?: string;
}

/** Spins over the middle of its area and lets touches through. */
export function LoadingView({ loading, title = '请稍等' }: Props) {
  if (!loading) return null;
  return (
    <View style={styles.area}>
      <ToastBox kind="loading" text={title} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
