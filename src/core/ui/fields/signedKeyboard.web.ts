import type { TextInputProps } from 'react-native';

/** On an iPhone the keys for numbers have no minus in the browser either. */
export const signedKeyboard: TextInputProps = { inputMode: 'text' };
