import type { RefObject } from 'react';
import type { View } from 'react-native';

export async function captureView(ref: RefObject<View | null>): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  // The usual way of iPhones leaves a document of some twenty lines blank. This one can't change its size.
  return captureRef(ref, { useRenderInContext: true });
}
