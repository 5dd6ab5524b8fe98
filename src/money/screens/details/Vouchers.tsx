import { StyleSheet, View } from 'react-native';
import { ImageThumbView } from '@/core/pickers';
import { space, Txt } from '@/core/ui';

interface Props {
  caption: string;
  vouchers: readonly { url?: string }[];
  height?: number;
}

export function Vouchers({ caption, vouchers, height = 80 }: Props) {
  return (
    <View style={styles.vouchers}>
      <Txt color="ink2">{caption}</Txt>
      <View style={styles.pictures}>
        {vouchers.map(({ url }) => url && <ImageThumbView key={url} url={url} height={height} />)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  vouchers: { gap: space.m, paddingHorizontal: space.l, paddingVertical: 10 },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 14 },
});
