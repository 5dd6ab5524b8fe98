import { type ReactNode, useRef, useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import { useLatest } from '@/core/useLatest';

interface Props {
  /** Called with -1 after a swipe to the right and 1 after one to the left. */
  onSwipe: (step: -1 | 1) => void;
  children: ReactNode;
}

const firstMove = 10;
const wholeSwipe = 50;

/** Turns sideways swipes over its content into steps; up and down still scroll. */
export function SwipePages({ onSwipe, children }: Props) {
  const latest = useLatest(onSwipe);
  const typedIn = useRef<unknown>(undefined);
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: ({ target }, { dx, dy }) =>
        Math.abs(dx) > firstMove &&
        Math.abs(dx) > Math.abs(dy) &&
        // Within the field being typed in, the finger marks text.
        target !== typedIn.current,
      onPanResponderRelease: (_, { dx }) => {
        if (Math.abs(dx) > wholeSwipe) latest.current(dx > 0 ? -1 : 1);
      },
    }),
  );
  return (
    <View
      style={styles.fill}
      onFocus={({ target }) => {
        typedIn.current = target;
      }}
      onBlur={() => {
        typedIn.current = undefined;
      }}
      {...responder.panHandlers}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
