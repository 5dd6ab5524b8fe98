import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

interface Props {
  label?: string;
  onBack: () => void;
  children: ReactNode;
}

/** iOS shows no second Modal beside an open one, so a question over a sheet would stay invisible. */
export function Overlay({ label, onBack, children }: Props) {
  return (
    <FullWindowOverlay>
      <View
        style={StyleSheet.absoluteFill}
        accessibilityViewIsModal
        aria-label={label}
        onAccessibilityEscape={onBack}
      >
        {children}
      </View>
    </FullWindowOverlay>
  );
}
