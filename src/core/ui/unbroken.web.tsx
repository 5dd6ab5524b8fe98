import { Children, type ReactNode } from 'react';
import { Text, type TextStyle } from 'react-native';

/** Split by it, every second part is one. */
const dashed = /(\d+(?:-\d+)+)/;
const hasDashes = (child: ReactNode) => typeof child === 'string' && dashed.test(child);

/** React Native knows the style by another name only. */
const whole = { whiteSpace: 'nowrap' } as TextStyle;

/** Browsers break dates and phone numbers after their dashes. Here they stay whole. */
export function unbroken(children: ReactNode): ReactNode {
  if (!(Array.isArray(children) ? children.some(hasDashes) : hasDashes(children))) return children;
  return Children.map(children, (child) =>
    typeof child === 'string'
      ? child.split(dashed).map((part, place) =>
          place % 2 ? (
            <Text key={place} style={whole}>
              {part}
            </Text>
          ) : (
            part
          ),
        )
      : child,
  );
}
