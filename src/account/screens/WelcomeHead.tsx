import PackageCheck from 'lucide-react-native/icons/package-check';
import { StyleSheet, View } from 'react-native';
import { colors, space, Txt, useInsets } from '@/core/ui';

interface Props {
  title: string;
  /** Room above the mark, under the status bar. */
  top: number;
}

/** Stands at the top of the screens without a title bar. */
export function WelcomeHead({ title, top }: Props) {
  const insets = useInsets();
  return (
    <View style={[styles.head, { paddingTop: insets.top + top }]}>
      <View style={styles.mark}>
        <PackageCheck size={26} color={colors.white} />
      </View>
      <Txt size={28} bold role="heading">
        {title}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: 18, paddingHorizontal: space.xl, paddingBottom: space.l },
  mark: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.accent,
  },
});
