import { StyleSheet } from 'react-native';
import { colors, radius } from './theme';

/** The grey box that says "can be changed", and what becomes of it. Borders are part of the height. */
export const fieldStyles = StyleSheet.create({
  box: {
    borderWidth: 2,
    borderBottomWidth: 1,
    borderColor: colors.field,
    borderBottomColor: colors.rule,
    borderTopLeftRadius: radius.field,
    borderTopRightRadius: radius.field,
    backgroundColor: colors.field,
    paddingBottom: 1,
  },
  focused: {
    borderBottomWidth: 2,
    borderColor: colors.accent,
    borderBottomColor: colors.accent,
    borderRadius: radius.field,
    backgroundColor: colors.group,
    paddingBottom: 0,
  },
  wrong: {
    borderBottomWidth: 2,
    borderColor: colors.outTint,
    borderBottomColor: colors.out,
    backgroundColor: colors.outTint,
    paddingBottom: 0,
  },
  readOnly: {
    borderColor: 'transparent',
    borderBottomColor: 'transparent',
    backgroundColor: 'transparent',
  },
});
