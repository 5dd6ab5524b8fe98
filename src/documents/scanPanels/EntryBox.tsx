import Trash2 from 'lucide-react-native/icons/trash-2';
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, IconButton, radius, space } from '@/core/ui';

interface Props {
  ref?: Ref<View>;
  children: ReactNode;
  index: number;
  onRemove?: () => void;
}

/** One production date of the scanned goods. */
export function EntryBox({ ref, children, index, onRemove }: Props) {
  return (
    <View ref={ref} collapsable={false} style={styles.box}>
      <View style={styles.fields}>{children}</View>
      {onRemove ? (
        <IconButton icon={Trash2} label={`删除第${index + 1}条`} color="out" onPress={onRemove} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: space.m,
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.group,
  },
  fields: { flex: 1, gap: space.s },
});
