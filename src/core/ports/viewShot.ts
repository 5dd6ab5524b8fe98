import type { RefObject } from 'react';
import type { View } from 'react-native';

export interface CaptureOptions {
  /** Width of the picture; the view's own unless given. */
  width?: number;
  /** The view scrolls, and all of its content is wanted. */
  scrolling?: boolean;
}

/** Turns a view on the screen into a picture and answers its local address. */
export async function captureView(
  ref: RefObject<View | null>,
  options: CaptureOptions = {},
): Promise<string> {
  const element = ref.current as unknown as HTMLElement | null;
  if (!element) throw new Error('没有可截取的内容');
  const { domPicture } = await import('./domPicture');
  return domPicture(
    (options.scrolling && (element.firstElementChild as HTMLElement)) || element,
    options.width,
  );
}
