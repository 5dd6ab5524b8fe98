import type { TextInputProps } from 'react-native';

/** The keys for an amount that may lie below 0. Those of `inputMode="decimal"` have no minus, and Android drops it. */
export const signedKeyboard: TextInputProps = { keyboardType: 'numeric' };
