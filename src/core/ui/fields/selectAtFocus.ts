import type { TextInputProps } from 'react-native';

/** Lets typing replace what a field holds; another tap sets the caret. */
export const selectAtFocus: Pick<TextInputProps, 'selectTextOnFocus' | 'onFocus'> = {
  selectTextOnFocus: true,
};
