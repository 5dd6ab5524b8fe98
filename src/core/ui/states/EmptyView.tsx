import PackageOpen from 'lucide-react-native/icons/package-open';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Txt } from '../Txt';
import { colors } from '../theme';

interface Props {
  title?: string;
  /** Stands between other parts of a page, not in the middle of an empty one. */
  between?: boolean;
}

export function EmptyView({ title, between = false }: Props) {
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.area, between ? styles.between : { paddingTop: height / 4 }]}>
      <PackageOpen size={35} strokeWidth={1.6} color={colors.ink3} />
      <Txt size={12} color="ink2" align="center">
        {title || '暂无数据'}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', gap: 6, paddingHorizontal: 16 },
  between: { paddingVertical: 20 },
});
