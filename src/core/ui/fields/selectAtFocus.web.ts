import type { TextInputProps } from 'react-native';

/** React Native's own way selects after a timer here: a quick second digit would replace the first one. */
export const selectAtFocus: Pick<TextInputProps, 'selectTextOnFocus' | 'onFocus'> = {
  onFocus: ({ target }) => {
    const input = target as unknown as HTMLInputElement;
    input.select();
    // The mouse button that gave the focus sets the caret when it is let go.
    if (input.matches(':active')) {
      input.addEventListener(
        'mouseup',
        (event) => {
          event.preventDefault();
          input.select();
        },
        { once: true },
      );
    }
  },
};
