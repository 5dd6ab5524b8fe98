import { shownText, typedNumber } from './typedText';

test.each([
  ['1.', '1', '1.'],
  ['2.50', '2.5', '2.50'],
  ['', '0', ''],
  ['-', '', '-'],
  ['1000', '100', '100'],
  ['12a', '12', '12'],
  ['2.7', '2', '2.'],
  ['.7', '', '.'],
  ['2.759', '2.75', '2.75'],
  ['5', '', ''],
  [undefined, '12', '12'],
])('typed %p over the value "%s" shows "%s"', (typed, value, shown) => {
  expect(shownText(typed, value)).toBe(shown);
});

test.each([
  ['１２。５', '12.5'],
  ['－３．０', '-3.0'],
  [' 1 234 ', '1234'],
  ['12,000', '12000'],
  ['1，234,567.80', '1234567.80'],
  ['12,', '12'],
  ['￥12.5\n', '12.5'],
  ['3,5', '3,5'],
  ['12袋', '12袋'],
])('"%s" typed as a number means "%s"', (text, number) => {
  expect(typedNumber(text)).toBe(number);
});
