import type { FlexStyle } from 'react-native';

/**
 * In a row that wraps: takes the room that is left, and a line of its own where that is less than `width`. Phones leave room
 * unused for `flex: 1` with a `minWidth`, and know no width of their own for what may shrink.
 */
export const flexFrom = (width: number): FlexStyle => ({
  flexGrow: 1,
  flexShrink: 0,
  flexBasis: width,
  maxWidth: '100%',
});
