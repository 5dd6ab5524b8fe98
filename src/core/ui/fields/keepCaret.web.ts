import type { TextInputProps } from 'react-native';

/** A key that the field refuses would throw the caret to the end, and the next one would change another digit. */
export const keepCaret: Pick<TextInputProps, 'onChange'> = {
  onChange: ({ target }) => {
    const input = target as unknown as HTMLInputElement;
    const { value: typed, selectionEnd } = input;
    const behind = typed.length - (selectionEnd ?? typed.length);
    queueMicrotask(() => {
      if (input.value === typed) return;
      const caret = Math.max(0, input.value.length - behind);
      input.setSelectionRange(caret, caret);
    });
  },
};
