import type { ReactNode } from 'react';
import { spaced } from './spaced';
import { Txt, type TxtProps } from './Txt';
import type { Color, TextSize } from './theme';

interface Props extends Pick<TxtProps, 'align' | 'style'> {
  /** With its own colon. */
  caption: string;
  /** False while nobody knows it. */
  value: ReactNode;
  size?: TextSize;
  captionSize?: TextSize;
  color?: Color;
}

/** A number that counts, after its caption. */
export function Figure({ caption, value, size = 15, captionSize = 14, color = 'ink', ...place }: Props) {
  return (
    <Txt size={captionSize} color="ink2" {...place}>
      {spaced(caption)}
      <Txt size={size} bold color={color}>
        {value === false ? '–' : value}
      </Txt>
    </Txt>
  );
}
