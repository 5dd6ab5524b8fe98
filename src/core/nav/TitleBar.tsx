import { useNavigation } from '@react-navigation/native';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, IconButton, space, Txt, touch, useInsets } from '../ui';
import { stepAs } from './steps';

interface HeaderProps {
  route: { name: string };
  back?: object;
  options: {
    title?: string;
    headerLeft?: (props: { canGoBack: boolean }) => ReactNode;
    headerRight?: (props: { canGoBack: boolean }) => ReactNode;
  };
}

function BackButton() {
  const navigation = useNavigation();
  return (
    <IconButton
      icon={ChevronLeft}
      size={26}
      label="返回"
      onPress={() => stepAs('arrow', () => navigation.goBack())}
    />
  );
}

/** So many characters stay on one line. */
const shortTitle = 10;

/** The title bar of every navigator: its title stays centred as long as the buttons beside it leave the room. */
export function TitleBar({ route, back, options }: HeaderProps) {
  const { title = route.name, headerLeft, headerRight } = options;
  const insets = useInsets();
  const canGoBack = back !== undefined;
  // As wide as the buttons at the right, the room at the left keeps the title centred.
  const [side, setSide] = useState<number>(touch);
  return (
    <View style={[styles.bar, { paddingTop: insets.top }]}>
      <View style={styles.row}>
        <View style={[styles.side, { flexBasis: side }]}>
          {headerLeft ? headerLeft({ canGoBack }) : canGoBack && <BackButton />}
        </View>
        <Txt
          size={17}
          bold
          align="center"
          fit={title.length <= shortTitle}
          lines={2}
          role="heading"
          style={styles.title}
        >
          {title}
        </Txt>
        <View style={[styles.side, styles.right]}>
          <View onLayout={({ nativeEvent }) => setSide(nativeEvent.layout.width)} style={styles.buttons}>
            {headerRight?.({ canGoBack })}
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: colors.group, borderBottomWidth: 1, borderBottomColor: colors.line },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 47, paddingHorizontal: space.xs },
  title: { flexShrink: 1, paddingVertical: space.xs },
  side: { flexGrow: 1, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', minWidth: touch },
});
