import { StyleSheet, View } from 'react-native';
import { Txt } from '@/core/ui';

export function Subtotal({ caption = '小计(元):', amount }: { caption?: string; amount: number | string }) {
  return (
    <View style={styles.box}>
      <Txt size={12} color="ink2">
        {caption}
      </Txt>
      <Txt size={20} bold fit>
        {amount}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'flex-end', paddingTop: 4 } });
