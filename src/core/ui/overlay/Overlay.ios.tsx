import { useLayoutEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { FirstTaps } from './FirstTaps';
import type { OverlayProps } from './Overlay';

/** iOS shows no second Modal beside an open one, so a question over a sheet would stay invisible. */
export function Overlay({ label, onBack, children }: OverlayProps) {
  // Unlike a Modal's window it leaves the keyboard where it is, over the lower half of a sheet.
  useLayoutEffect(() => Keyboard.dismiss(), []);
  return (
    <FullWindowOverlay>
      <View
        style={StyleSheet.absoluteFill}
        accessibilityViewIsModal
        aria-label={label}
        onAccessibilityEscape={onBack}
      >
        {children}
        <FirstTaps />
      </View>
    </FullWindowOverlay>
  );
}
