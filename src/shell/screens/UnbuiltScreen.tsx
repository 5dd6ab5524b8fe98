import { useRoute } from '@react-navigation/native';
import Hammer from 'lucide-react-native/icons/hammer';
import { StyleSheet, View } from 'react-native';
import { goBack, routeRow } from '@/core/nav';
import { Button, colors, Page, space, Txt, useInsets } from '@/core/ui';

/** Stands in for a screen that does not exist yet. Some of these routes have no title bar, so the way back is here. */
export default function UnbuiltScreen() {
  const insets = useInsets();
  // On a tab it is only a part of the screen, and there is nothing to go back to.
  const ownRoute = routeRow(useRoute().name) !== undefined;
  return (
    <Page scroll={false}>
      <View style={[styles.area, { paddingTop: ownRoute ? insets.top : 0 }]}>
        <Hammer size={36} strokeWidth={1.6} color={colors.ink3} />
        <Txt size={16} color="ink2">
          功能建设中
        </Txt>
        {ownRoute && (
          <View style={styles.back}>
            <Button kind="outline" small title="返回" onPress={goBack} />
          </View>
        )}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l },
  back: { width: 160 },
});
