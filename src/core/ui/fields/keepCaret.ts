import type { TextInputProps } from 'react-native';

/** Only in the browser does a key that the field refuses move the caret. */
export const keepCaret: Pick<TextInputProps, 'onChange'> = {};
