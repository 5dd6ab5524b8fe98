import type { TextInputProps } from 'react-native';

/** The number pads of iOS have no minus. */
export const signedKeyboard: TextInputProps = { keyboardType: 'numbers-and-punctuation' };
