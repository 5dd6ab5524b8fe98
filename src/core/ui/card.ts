import { StyleSheet } from 'react-native';
import { colors, radius } from './theme';

/** The white card of a row in a list, edged while its row sheet is open or it is chosen. */
export const card = StyleSheet.create({
  frame: {
    borderWidth: 2,
    borderRadius: radius.group,
    borderColor: colors.group,
    backgroundColor: colors.group,
  },
  selected: { borderColor: colors.accent },
  pressed: { backgroundColor: colors.field },
});
