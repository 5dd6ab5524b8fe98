/*
 * Checks how a phone number is grouped while it is typed, how it is judged and sent, and how the
 * pause between codes counts down.
 */
import { codePause, secondsLeft } from './countdown';
import { isPhone, plainPhone, typedPhone } from './phone';

// The columns are the text before, the text the field reports and the text shown. Regrouping
// depends on the change: an edit at the end or by more than one character is grouped anew, a
// single one in the middle is not.
test.each([
  ['a fourth digit opens a group', '138', '1380', '138 0'],
  ['a deleted digit closes it', '138 0', '138 ', '138'],
  ['digits beyond the eleventh are dropped', '138 0000 0001', '138 0000 00012', '138 0000 0001'],
  ['letters are dropped', '138 0', '138 0x', '138 0'],
  ['a pasted number', '', '+86 138-0000-0001', '138 0000 0001'],
  [
    'a digit taken out of the middle leaves the cursor alone',
    '138 0000 0001',
    '13 0000 0001',
    '13 0000 0001',
  ],
  ['a digit put into the middle', '13 0000 0001', '139 0000 0001', '139 0000 0001'],
])('%s', (_case, before, typed, shown) => {
  expect(typedPhone(before, typed)).toBe(shown);
});

test('a grouped number is checked and sent without its spaces', () => {
  expect(plainPhone('138 0000 0001')).toBe('13800000001');
  expect(['138 0000 0001', '138 0000 000', '', '12800000001'].map(isPhone)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

// The time passed is in milliseconds and the end lies at 60,000. Parts of a second round up, so
// 59,500 leaves 1; an hour back would leave 3660, more than the pause, and gives 0.
test.each([
  ['at the start', 0, codePause],
  ['a moment later', 1, codePause],
  ['after a second', 1000, codePause - 1],
  ['in the last second', 59_500, 1],
  ['at the end', 60_000, 0],
  ['after a long sleep', 7_200_000, 0],
  ['with the clock set back an hour', -3_600_000, 0],
])('seconds left %s', (_case, passed, left) => {
  expect(secondsLeft(codePause * 1000, passed)).toBe(left);
});
