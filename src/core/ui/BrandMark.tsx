import PackageCheck from 'lucide-react-native/icons/package-check';
import { StyleSheet, View } from 'react-native';
import { colors } from './theme';

/** The application's icon at any size. */
export function BrandMark({ size }: { size: number }) {
  return (
    <View style={[styles.mark, { width: size, height: size, borderRadius: size * 0.22 }]}>
      <PackageCheck size={size * 0.58} strokeWidth={1.8} color={colors.white} />
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.accent },
});
