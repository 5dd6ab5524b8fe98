import Package from 'lucide-react-native/icons/package';
import { StyleSheet, View } from 'react-native';
import { ImageThumbView } from '@/core/pickers';
import { colors } from '@/core/ui';

export const goodsPictureSide = 70;

export function GoodsPicture({ url }: { url: string }) {
  return (
    <View style={styles.frame}>
      {url ? (
        <ImageThumbView url={url} height={goodsPictureSide} />
      ) : (
        <Package size={32} strokeWidth={1.5} color={colors.ink3} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: goodsPictureSide,
    height: goodsPictureSide,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 6,
    backgroundColor: colors.field,
  },
});
