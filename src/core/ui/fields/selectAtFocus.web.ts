import type { TextInputProps } from 'react-native';

/** React Native's own way selects after a timer here: a quick second digit would replace the first one. */
export const selectAtFocus: Pick<TextInputProps, 'selectTextOnFocus' | 'onFocus'> = {
  onFocus: ({ target }) => {
    const input = target as unknown as HTMLInputElement;
    input.select();
    // The press that gave the focus sets the caret after this.
    if (input.matches(':active')) input.addEventListener('click', () => input.select(), { once: true });
  },
};
