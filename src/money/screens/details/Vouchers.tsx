import { StyleSheet, View } from 'react-native';
import { FileStrip } from '@/core/pickers';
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
      <FileStrip files={vouchers} height={height} />
    </View>
  );
}

const styles = StyleSheet.create({
  vouchers: { gap: space.m, paddingHorizontal: space.l, paddingVertical: 10 },
});
