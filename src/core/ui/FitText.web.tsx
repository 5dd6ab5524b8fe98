import { useEffect, useLayoutEffect, useRef } from 'react';
import { Text, type TextProps } from 'react-native';
import { smallestFit } from './theme';

function shrinkToWidth(box: HTMLElement): void {
  box.style.fontSize = '';
  const content = document.createRange();
  content.selectNodeContents(box);
  // A part of a pixel too much is enough for the browser to cut the text.
  const scale = box.getBoundingClientRect().width / content.getBoundingClientRect().width;
  if (!(scale < 1)) return;
  const size = Number.parseFloat(getComputedStyle(box).fontSize);
  box.style.fontSize = `${Math.floor(size * Math.max(scale, smallestFit) * 10) / 10}px`;
}

/** In the browser a text's handle is its element. */
const elementOf = (text: Text | null) => text as unknown as HTMLElement | null;

/** Browsers don't shrink a text to its box, so its width is measured after every change. */
export function FitText(props: TextProps) {
  const text = useRef<Text>(null);

  useLayoutEffect(() => {
    const box = elementOf(text.current);
    if (box) shrinkToWidth(box);
  });

  useEffect(() => {
    const box = elementOf(text.current);
    if (!box) return;
    const observer = new ResizeObserver(() => shrinkToWidth(box));
    observer.observe(box);
    return () => observer.disconnect();
  }, []);

  return <Text ref={text} {...props} numberOfLines={1} />;
}
