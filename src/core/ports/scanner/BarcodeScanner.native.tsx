import { lazy, Suspense } from 'react';
import { StyleSheet } from 'react-native';
import type { BarcodeScannerProps } from './scannerTypes';
import { useReadOnce } from './useReadOnce';

const CameraView = lazy(async () => ({ default: (await import('expo-camera')).CameraView }));

/** The back camera, reading barcodes. Fills its parent; the camera permission is asked for before. */
export function BarcodeScanner({ active, torch = false, onScan }: BarcodeScannerProps) {
  const read = useReadOnce(active, onScan);
  return (
    <Suspense fallback={null}>
      <CameraView
        style={StyleSheet.absoluteFill}
        facing="back"
        enableTorch={torch}
        // Stays while nothing is to be read: without it, Android would start the camera anew at every pause.
        onBarcodeScanned={({ data }) => read(data)}
      />
    </Suspense>
  );
}
