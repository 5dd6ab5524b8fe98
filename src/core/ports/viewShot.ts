import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Turns a view on the screen into a picture, whole and in its own size, and answers its local address. */
export async function captureView(ref: RefObject<View | null>): Promise<string> {
  const element = ref.current as unknown as HTMLElement | null;
  if (!element) throw new Error('没有可截取的内容');
  const { domPicture } = await import('./domPicture');
  return domPicture(element);
}
