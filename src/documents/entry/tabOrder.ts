/**
 * The `testID` of what the Tab key goes through as it stands on the screen. Phones lead a keyboard's Tab key from place to
 * place themselves.
 */
export const inPlace = 'line';
