import Package from 'lucide-react-native/icons/package';
import { Image, StyleSheet, View } from 'react-native';
import { imageUrl } from '@/core/api';
import { colors } from '@/core/ui';

const side = 70;

export function GoodsPicture({ url }: { url: string }) {
  if (url) return <Image source={{ uri: imageUrl(url) }} style={styles.empty} />;
  return (
    <View style={styles.empty}>
      <Package size={32} strokeWidth={1.5} color={colors.ink3} />
    </View>
  );
}

const styles = StyleSheet.create({
  empty: {
    width: side,
    height: side,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: colors.field,
  },
});
