import { TextInput, type View } from 'react-native';

/** The field that is typed in. */
export function focusedInput(): Pick<View, 'measureInWindow'> | null {
  return TextInput.State.currentlyFocusedInput();
}
