import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { CaptureOptions } from './viewShot';

export type { CaptureOptions } from './viewShot';

export async function captureView(
  ref: RefObject<View | null>,
  { width, scrolling }: CaptureOptions = {},
): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  const size = await new Promise<{ width: number; height: number }>((resolve) => {
    ref.current?.measure((_x, _y, ownWidth, ownHeight) => resolve({ width: ownWidth, height: ownHeight }));
  });
  return captureRef(ref, {
    quality: 1,
    snapshotContentContainer: scrolling,
    // Both sides must be named, or the picture keeps the view's own size.
    ...(width && !scrolling && { width, height: Math.round((size.height * width) / size.width) }),
  });
}
