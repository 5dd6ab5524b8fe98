import { type ReactNode, useRef } from 'react';
import { ScrollView, type ScrollViewProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { space } from '../theme';
import { FocusInView } from './FocusInView';

interface Props extends Pick<ScrollViewProps, 'refreshControl'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

/** Fields that scroll, on a page or in a sheet. The keyboard takes most of a small phone: the one in use stays above it. */
export function FieldScroll({ children, style, contentStyle, refreshControl }: Props) {
  const scroller = useRef<ScrollView>(null);
  const offset = useRef(0);
  return (
    <FocusInView
      scrollBy={(distance) => scroller.current?.scrollTo({ y: Math.max(0, offset.current + distance) })}
      style={[styles.area, style]}
    >
      <ScrollView
        ref={scroller}
        contentContainerStyle={[styles.content, contentStyle]}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
        }}
        refreshControl={refreshControl}
      >
        {children}
      </ScrollView>
    </FocusInView>
  );
}

const styles = StyleSheet.create({
  area: { flexShrink: 1 },
  content: { gap: space.m, padding: space.l },
});
