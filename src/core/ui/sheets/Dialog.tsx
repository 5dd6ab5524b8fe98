import { type ReactNode, useRef } from 'react';
import { Animated, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLayer } from '../overlay/layers';
import { Overlay } from '../overlay/Overlay';
import { ToastView } from '../overlay/ToastView';
import { useRise } from '../overlay/useRise';
import { Txt } from '../Txt';
import { colors, space } from '../theme';
import { useKeyboardOverlap } from '../useKeyboardOverlap';

interface Props {
  title: string;
  /** What the back key or Escape does. */
  onBack: () => void;
  /** The buttons; they share the width. */
  footer: ReactNode;
  children: ReactNode;
}

/** A question whose text holds more than words, such as links. Mount it only while it is shown. */
export function Dialog({ title, onBack, footer, children }: Props) {
  const { height } = useWindowDimensions();
  const window = useRef<View>(null);
  const keyboard = useKeyboardOverlap(window);
  const topmost = useLayer(onBack);
  const shown = useRise();
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <Overlay label={title} onBack={onBack}>
      <Animated.View style={[styles.scrim, { opacity: shown }]} />
      <View ref={window} collapsable={false} style={[styles.window, { paddingBottom: keyboard }]}>
        <Animated.View
          style={[styles.area, { paddingTop: (height - keyboard) / 4, transform: [{ translateY }] }]}
        >
          {/* Takes the first focus, which would otherwise frame a link of the text. */}
          <View tabIndex={-1} style={styles.box}>
            <Txt size={17} bold align="center" role="heading">
              {title}
            </Txt>
            <ScrollView
              style={styles.text}
              contentContainerStyle={styles.parts}
              keyboardShouldPersistTaps="handled"
            >
              {children}
            </ScrollView>
            <View style={styles.buttons}>{footer}</View>
          </View>
        </Animated.View>
      </View>
      {topmost && <ToastView />}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  scrim: { ...StyleSheet.absoluteFill, backgroundColor: colors.scrim },
  window: { flex: 1 },
  area: { flex: 1, alignItems: 'center', paddingBottom: space.xl },
  box: {
    width: '80%',
    maxWidth: 420,
    flexShrink: 1,
    gap: space.l,
    padding: space.xl,
    borderRadius: 10,
    backgroundColor: colors.group,
    outlineWidth: 0,
  },
  text: { flexGrow: 0, flexShrink: 1 },
  parts: { gap: space.m },
  buttons: { flexDirection: 'row', gap: space.m },
});
