import { lazy, Suspense } from 'react';
import type { BarcodeScannerProps } from './scannerTypes';

const VideoScanner = lazy(() => import('./VideoScanner'));

/** The back camera, reading barcodes. Fills its parent; the camera permission is asked for before. */
export function BarcodeScanner(props: BarcodeScannerProps) {
  return (
    <Suspense fallback={null}>
      <VideoScanner {...props} />
    </Suspense>
  );
}
