import { useLayoutEffect, useRef } from 'react';
import { Dimensions, Text, type TextProps } from 'react-native';
import { smallestFit } from './theme';

/** The size at which a text fits its box; none where its own does. */
function fittingSize(box: HTMLElement): string {
  const content = document.createRange();
  content.selectNodeContents(box);
  // A part of a pixel too much is enough for the browser to cut the text.
  const scale = box.getBoundingClientRect().width / content.getBoundingClientRect().width;
  if (!(scale < 1)) return '';
  const size = Number.parseFloat(getComputedStyle(box).fontSize);
  const smallest = smallestFit / Dimensions.get('window').fontScale;
  return `${Math.floor(size * Math.max(scale, smallest) * 10) / 10}px`;
}

/**
 * Browsers don't shrink a text to its box. This one tells of all texts of a frame at once, after it has laid out the page
 * and before it paints: asked for the width of one text between changes to others, it would lay out the page each time.
 */
const observer = new ResizeObserver((entries) => {
  const boxes = entries.map(({ target }) => target as HTMLElement);
  for (const box of boxes) box.style.fontSize = '';
  const sizes = boxes.map(fittingSize);
  for (const [index, box] of boxes.entries()) box.style.fontSize = sizes[index] ?? '';
});

/** In the browser a text's handle is its element. */
const elementOf = (text: Text | null) => text as unknown as HTMLElement | null;

export function FitText(props: TextProps) {
  const text = useRef<Text>(null);

  useLayoutEffect(() => {
    const box = elementOf(text.current);
    if (!box) return;
    observer.observe(box);
    // Seen anew after every change of the text, it is measured again.
    return () => observer.unobserve(box);
  });

  return <Text ref={text} {...props} numberOfLines={1} />;
}
