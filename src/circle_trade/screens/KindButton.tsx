import { StyleSheet, View } from 'react-native';
import { Button, space } from '@/core/ui';

/** Before a search: which records the list shows, and the way to others. */
export function KindButton({ title = '', onPress }: { title?: string; onPress: () => void }) {
  return (
    <View style={styles.kind}>
      <Button small kind="quiet" title={title} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({ kind: { marginRight: space.m } });
