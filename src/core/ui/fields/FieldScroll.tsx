import { type ReactNode, useRef } from 'react';
import { ScrollView, type ScrollViewProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { space } from '../theme';
import { FocusInView } from './FocusInView';

interface Props extends Pick<ScrollViewProps, 'refreshControl'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  /** Told whether the user has much left to scroll to, whenever he scrolls or the content grows. */
  onMoreBelow?: (more: boolean) => void;
}

/** Of what is visible: as far as a thumb throws a page before the next rows are drawn. */
const muchBelow = 1.5;

/** Fields that scroll, on a page or in a sheet. The keyboard takes most of a small phone: the one in use stays above it. */
export function FieldScroll({ children, style, contentStyle, refreshControl, onMoreBelow }: Props) {
  const scroller = useRef<ScrollView>(null);
  const offset = useRef(0);
  const height = useRef({ visible: 0, content: 0 });
  const measured = (known: Partial<typeof height.current>) => {
    const { visible, content } = Object.assign(height.current, known);
    onMoreBelow?.(content - offset.current - visible > visible * muchBelow);
  };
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
          measured({});
        }}
        onLayout={({ nativeEvent }) => measured({ visible: nativeEvent.layout.height })}
        // Always there: a browser measures late, and would call one that is gone by then.
        onContentSizeChange={(_, content) => measured({ content })}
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
