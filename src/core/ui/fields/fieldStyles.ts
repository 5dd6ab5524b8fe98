import { StyleSheet } from 'react-native';
import { colors, radius } from '../theme';

/**
 * The grey box that says "can be changed", and what becomes of it. Where a border grows, the padding gives
 * way, so that nothing moves.
 */
export const fieldStyles = StyleSheet.create({
  box: {
    borderBottomWidth: 1,
    borderColor: colors.rule,
    borderTopLeftRadius: radius.field,
    borderTopRightRadius: radius.field,
    backgroundColor: colors.field,
    paddingHorizontal: 8,
    paddingTop: 4,
    paddingBottom: 3,
  },
  wrong: {
    borderBottomWidth: 2,
    borderColor: colors.out,
    backgroundColor: colors.outTint,
    paddingBottom: 2,
  },
  focused: {
    borderWidth: 2,
    borderBottomWidth: 2,
    borderColor: colors.accent,
    borderRadius: radius.field,
    backgroundColor: colors.group,
    paddingHorizontal: 6,
    paddingTop: 2,
    paddingBottom: 2,
  },
  readOnly: { borderColor: 'transparent', backgroundColor: 'transparent' },
});
