import type { RefObject } from 'react';
import type { View } from 'react-native';

export interface CaptureOptions {
  /** Width of the picture; the view's own unless given, and always on iPhones. */
  width?: number;
}

/** Turns a view on the screen into a picture and answers its local address. */
export async function captureView(
  ref: RefObject<View | null>,
  { width }: CaptureOptions = {},
): Promise<string> {
  const element = ref.current as unknown as HTMLElement | null;
  if (!element) throw new Error('没有可截取的内容');
  const { domPicture } = await import('./domPicture');
  return domPicture(element, width);
}
