import PackageOpen from 'lucide-react-native/icons/package-open';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Txt } from '../Txt';
import { colors } from '../theme';

interface Props {
  title?: string;
}

export function EmptyView({ title }: Props) {
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.area, { paddingTop: height / 4 }]}>
      <PackageOpen size={35} strokeWidth={1.6} color={colors.ink3} />
      <Txt size={12} color="ink2" align="center">
        {title || '暂无数据'}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({ area: { alignItems: 'center', gap: 6, paddingHorizontal: 16 } });
