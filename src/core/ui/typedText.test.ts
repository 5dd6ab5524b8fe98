import { shownText } from './typedText';

test.each([
  ['1.', '1', '1.'],
  ['2.50', '2.5', '2.50'],
  ['', '0', ''],
  ['-', '', '-'],
  ['1000', '100', '100'],
  ['12a', '12', '12'],
  ['5', '', ''],
  [undefined, '12', '12'],
])('typed %p over the value "%s" shows "%s"', (typed, value, shown) => {
  expect(shownText(typed, value)).toBe(shown);
});
