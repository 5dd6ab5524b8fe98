import { createContext, type ReactNode, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Leaving, useHolds } from '../leaving';
import { nowhere, PageScroll } from '../pageScroll';
import { colors, radius } from '../theme';
import { BottomKept, useWindowInsets } from '../useInsets';
import { useKeyboardOverlap } from '../useKeyboardOverlap';
import { useLayer } from './layers';
import { Overlay } from './Overlay';
import { ToastView } from './ToastView';
import { endStay } from './toast';
import { useRise } from './useRise';

interface Props {
  label?: string;
  /** Fraction of the window's height, 1 for a page over the page; without it the content decides. */
  height?: number;
  /** `right`: over the right half, full height. */
  side?: 'bottom' | 'right';
  dark?: boolean;
  onClose: () => void;
  onBack?: () => void;
  children: ReactNode;
}

/** A strip of the page stays visible above the highest sheet. */
const lowestTop = 24;

/** Closes the sheet as a tap beside it does: whoever would lose something is asked. */
export const LeaveSheet = createContext(() => {});

/** The scrim and the white panel that rises over it. */
export function SheetFrame({
  label,
  height,
  side = 'bottom',
  dark = false,
  onClose,
  onBack = onClose,
  children,
}: Props) {
  const { register, leave } = useHolds();
  const leaveBy = (way: () => void) => () =>
    leave(() => {
      endStay();
      way();
    });
  const stepBack = leaveBy(onBack);
  const close = leaveBy(onClose);
  const area = useRef<View>(null);
  const window = useWindowDimensions();
  const insets = useWindowInsets();
  const keyboard = useKeyboardOverlap(area);
  const topmost = useLayer(stepBack);
  const shown = useRise();
  const [panelHeight, setPanelHeight] = useState(0);

  const whole = height === 1;
  const away = side === 'bottom' ? window.height * (height ?? 0.5) : window.width / 2;
  const offset = shown.interpolate({ inputRange: [0, 1], outputRange: [away, 0] });
  const below = { paddingBottom: keyboard > 0 ? 0 : insets.bottom };
  const panel =
    side === 'bottom'
      ? [
          styles.bottom,
          below,
          !whole && { maxHeight: window.height - keyboard - Math.max(insets.top, lowestTop) },
          height !== undefined && !whole && { height: window.height * height },
          whole && [styles.whole, { paddingTop: insets.top }],
        ]
      : [styles.right, below, { paddingTop: insets.top }];

  return (
    <Overlay label={label} onBack={stepBack}>
      <View ref={area} collapsable={false} style={[styles.area, { paddingBottom: keyboard }]}>
        {/* Takes the first focus: Enter must not close a sheet that just came up. */}
        <Animated.View tabIndex={-1} style={[styles.scrim, { opacity: shown }]}>
          <Pressable style={styles.fill} accessible={false} tabIndex={-1} onPress={close} />
        </Animated.View>
        <Animated.View
          onLayout={({ nativeEvent }) => setPanelHeight(nativeEvent.layout.height)}
          style={[
            panel,
            dark && styles.dark,
            { transform: side === 'bottom' ? [{ translateY: offset }] : [{ translateX: offset }] },
          ]}
        >
          <Leaving value={register}>
            <PageScroll value={nowhere}>
              <BottomKept value={true}>
                <LeaveSheet value={close}>{children}</LeaveSheet>
              </BottomKept>
            </PageScroll>
          </Leaving>
        </Animated.View>
      </View>
      {topmost && <ToastView sheet={whole || side === 'right' ? undefined : panelHeight} />}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  scrim: { ...StyleSheet.absoluteFill, backgroundColor: colors.scrim },
  fill: { flex: 1 },
  bottom: {
    backgroundColor: colors.group,
    borderTopLeftRadius: radius.sheet,
    borderTopRightRadius: radius.sheet,
    overflow: 'hidden',
  },
  whole: { flex: 1, borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  dark: { backgroundColor: colors.black },
  right: { flex: 1, width: '50%', alignSelf: 'flex-end', backgroundColor: colors.group },
});
