import type { View } from 'react-native';

/** React Native's own question has no answer in the browser. */
export function focusedInput(): Pick<View, 'measureInWindow'> | null {
  const input = document.activeElement;
  if (!input?.matches('input, textarea')) return null;
  return {
    measureInWindow: (tell) => {
      const { x, y, width, height } = input.getBoundingClientRect();
      tell(x, y, width, height);
    },
  };
}
