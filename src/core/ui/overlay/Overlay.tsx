import type { ReactNode } from 'react';
import { Modal } from 'react-native';
import { FirstTaps } from './FirstTaps';

export interface OverlayProps {
  label?: string;
  onBack: () => void;
  children: ReactNode;
}

/** Covers the whole screen; the overlay opened last lies on top. Mount it only while it is shown. */
export function Overlay({ label, onBack, children }: OverlayProps) {
  return (
    <Modal
      visible
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      aria-label={label}
      onRequestClose={onBack}
    >
      {children}
      <FirstTaps />
    </Modal>
  );
}
