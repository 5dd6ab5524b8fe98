import type { TextInput } from 'react-native';

/** Neither browser nor phone gives the keyboard to a field whose sheet is still rising. */
const risen = 250;

/** The `inputRef` of the field in which typing starts once it is there. */
export function startTyping(input: TextInput | null): void {
  if (input) setTimeout(() => input.focus(), risen);
}
