import { type ReactNode, useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useFocusedInView } from '../fields/useFocusedInView';
import { PageScroll } from '../pageScroll';
import { space } from '../theme';
import { useKeyboardOverlap } from '../useKeyboardOverlap';

interface Props {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/** What can be typed in a sheet. The keyboard takes most of a small phone: the field in use stays above it. */
export function SheetScroll({ children, style, contentStyle }: Props) {
  const area = useRef<View>(null);
  const scroller = useRef<ScrollView>(null);
  const keyboard = useKeyboardOverlap(area);
  const { onScroll, bringIntoView } = useFocusedInView(area, scroller, keyboard);
  return (
    <View ref={area} collapsable={false} style={[styles.area, style]}>
      <ScrollView
        ref={scroller}
        contentContainerStyle={[styles.content, contentStyle]}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onScroll={onScroll}
      >
        <PageScroll value={bringIntoView}>{children}</PageScroll>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flexShrink: 1 },
  content: { gap: space.m, padding: space.l },
});
