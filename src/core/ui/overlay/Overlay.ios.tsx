import { useLayoutEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { FirstTaps } from './FirstTaps';
import type { OverlayProps } from './Overlay';
import { systemView } from './systemView';

/** iOS shows no second Modal beside an open one, so a question over a sheet would stay invisible. */
export function Overlay({ label, onBack, children }: OverlayProps) {
  // Unlike a Modal's window it leaves the keyboard where it is, over the lower half of a sheet.
  useLayoutEffect(() => Keyboard.dismiss(), []);
  const away = systemView.use() !== undefined;
  return (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={!away}>
      <View
        // Out of sight it lets touches through, and keeps what it holds as it is.
        style={[StyleSheet.absoluteFill, away && styles.away]}
        accessibilityElementsHidden={away}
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

const styles = StyleSheet.create({ away: { opacity: 0 } });
