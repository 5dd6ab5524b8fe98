import type { ViewProps } from 'react-native';

/** The `testID` of what the Tab key goes through as it stands on the screen. */
export const inPlace = 'line';

/** Phones lead a keyboard's Tab key from place to place themselves. */
export const tabOrder: ViewProps = {};
