import { StyleSheet, View } from 'react-native';
import { BrandMark, space, Txt, useInsets } from '@/core/ui';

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
      <BrandMark size={48} />
      <Txt size={28} bold role="heading">
        {title}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: 18, paddingHorizontal: space.xl, paddingBottom: space.l },
});
