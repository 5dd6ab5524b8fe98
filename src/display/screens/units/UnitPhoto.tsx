import { Image, StyleSheet, View } from 'react-native';
import { imageUrl } from '@/core/api';
import { colors, radius } from '@/core/ui';

/** The photo of a display, or the room for it. */
export function UnitPhoto({ url }: { url: string | undefined }) {
  return (
    <View style={styles.photo}>
      {url ? <Image source={{ uri: imageUrl(url) }} resizeMethod="resize" style={styles.picture} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  photo: {
    width: 100,
    height: 100,
    borderRadius: radius.field,
    backgroundColor: colors.field,
    overflow: 'hidden',
  },
  picture: { width: 100, height: 100 },
});
