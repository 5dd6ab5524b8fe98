import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { FirstTaps } from './FirstTaps';
import type { OverlayProps } from './Overlay';

/** iOS shows no second Modal beside an open one, so a question over a sheet would stay invisible. */
export function Overlay({ label, onBack, children }: OverlayProps) {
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
