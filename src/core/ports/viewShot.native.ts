import type { RefObject } from 'react';
import { Platform, type View } from 'react-native';
import type { CaptureOptions } from './viewShot';

export type { CaptureOptions } from './viewShot';

export async function captureView(
  ref: RefObject<View | null>,
  { width }: CaptureOptions = {},
): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  // The usual way of iPhones leaves a document of some twenty lines blank. This one draws it in its own size only.
  if (Platform.OS === 'ios') return captureRef(ref, { useRenderInContext: true });
  if (!width) return captureRef(ref);
  const height = await new Promise<number>((resolve) => {
    ref.current?.measure((_x, _y, ownWidth, ownHeight) => resolve((ownHeight * width) / ownWidth));
  });
  // Both sides must be named, or the picture keeps the view's own size.
  return captureRef(ref, { width, height: Math.round(height) });
}
