/*
 * Pins down how texts are measured and spread over a ticket, mostly on lines of 32 columns. Widths
 * are byte counts of the encoded text, and the expected blanks follow from them.
 */
import { textWidth, ticketLayout } from './ticketLayout';

const { inline, fillLine, fillAround, inlineArr } = ticketLayout(32);
const heads = ['品名(规格)', '条码', '数量', '单价', '金额(元)'];
const blanks = (count: number) => ' '.repeat(count);

test.each([
  ['可乐', 4],
  ['（）', 4],
  ['()', 2],
  ['①⑤Ａ', 6],
  ['1.5L×6·25°', 13],
  ['½', 1],
  ['😀', 2],
  ['', 0],
])('%s takes %d columns', (text, width) => {
  expect(textWidth(text)).toBe(width);
});

test('a label and its value stand at the margins, over as many lines as they need', () => {
  // The label takes 5 columns and the value 10, which leaves 17.
  expect(inline('单号:', 'DD20210101')).toBe(`单号:${blanks(17)}DD20210101`);
  expect(inline('a'.repeat(100))).toBe('a'.repeat(100) + blanks(28));
  // A text that ends exactly at the margin still gets a full 32 blanks, not none.
  expect(inline('a'.repeat(32))).toBe('a'.repeat(32) + blanks(32));
  expect(inline('', '')).toBe(blanks(32));
});

test('lines are filled, texts are centred between fill characters', () => {
  expect(fillLine('=-')).toBe('='.repeat(32));
  // Of the 3 columns left, half rounds up to 2 before the text and 1 after it.
  expect(fillAround('a'.repeat(29))).toBe(`--${'a'.repeat(29)}-`);
  expect(fillAround('a'.repeat(32))).toBe('a'.repeat(32));
});

test('columns spread over the line', () => {
  // With single gaps the last text runs over and leaves 3 columns on the second line. The slack of
  // 29 over four gaps gives 7 each, and the last gap takes the remaining 8.
  expect(inlineArr(heads)).toEqual([
    `品名(规格)${blanks(7)}条码${blanks(7)}数量`,
    `${blanks(7)}单价${blanks(8)}金额(元)`,
  ]);
  expect(ticketLayout(42).inlineArr(heads)).toEqual(['品名(规格)  条码  数量  单价  金额(元)']);
  expect(inlineArr(['补差价', '差额(元)'])).toEqual([`补差价${blanks(17)}差额(元)`]);
  expect(inlineArr([1, '可乐'])).toEqual([`1${blanks(26)}可乐`]);
});

test('what is empty has no column, the text "0" has one', () => {
  expect(inlineArr(['可乐', '', null, undefined, 0, '0'])).toEqual([`可乐${blanks(26)}0`]);
  expect(inlineArr([''])).toEqual([blanks(32)]);
  expect(inlineArr(['a'.repeat(40)])).toEqual(['a'.repeat(32), 'a'.repeat(8)]);
});

test('the last character stays on the last line', () => {
  // The last character ends in column 33, yet cut opens no new line for it.
  expect(inlineArr([`${'a'.repeat(31)}中`])).toEqual([`${'a'.repeat(31)}中`]);
});
