/*
 * Checks the builder, the encoder and the paper reader by their bytes. Single calls are compared
 * as hex, the character table is held against Node's own GBK decoder, and a whole ticket goes from
 * the builder through readPaper back to lines.
 */
import { TextDecoder } from 'node:util';
import { EscPosBuilder } from './EscPosBuilder';
import { encodeGbk } from './gbk';
import { readPaper } from './readPaper';

/**
 * Cuts off four hex digits, the initialisation bytes 1b 40, so that a case lists only what its own
 * calls add.
 */
const hex = (builder: EscPosBuilder) => Buffer.from(builder.buffer()).toString('hex').slice(4);

// Size 3, 1 adds nothing because setSize returns early, while 0, 1 gets as far as the reset and
// then finds no magnification.
test.each<[string, (builder: EscPosBuilder) => EscPosBuilder, string]>([
  ['nothing', (builder) => builder.text('').text(undefined), ''],
  ['a text', (builder) => builder.text('A中'), '41d6d0'],
  ['print', (builder) => builder.print('AB'), '41420a'],
  ['print of an empty text', (builder) => builder.print(''), '0a'],
  ['println', (builder) => builder.println('A').println(), '410a0a0a0a'],
  ['lineFeed', (builder) => builder.lineFeed(), '0a0a'],
  ['lineFeed 3', (builder) => builder.lineFeed(3), '0a0a0a0a'],
  ['lineFeed 0', (builder) => builder.lineFeed(0), '0a'],
  ['align', (builder) => builder.setAlign('lt').setAlign('ct').setAlign('rt'), '1b61001b61011b6102'],
  ['font', (builder) => builder.setFont('b'), '1b4d01'],
  ['size 1, 1', (builder) => builder.setSize(1, 1), '1b2100'],
  ['size 1, 2', (builder) => builder.setSize(1, 2), '1b21001b2110'],
  ['size 2, 1', (builder) => builder.setSize(2, 1), '1b21001b2120'],
  ['size 2, 2', (builder) => builder.setSize(2, 2), '1b21001b2130'],
  ['size 3, 1', (builder) => builder.setSize(3, 1), ''],
  ['size 0, 1', (builder) => builder.setSize(0, 1), '1b2100'],
  ['bold', (builder) => builder.setBold().setBold(false), '1b45011b4500'],
  ['underline', (builder) => builder.setUnderline().setUnderline(false), '1b2d011b2d00'],
  ['line spacing', (builder) => builder.setLineSpacing().setLineSpacing(30), '1b321b331e'],
  ['colour', (builder) => builder.setColor(1).setColor(2), '1b72011b7200'],
  ['beep', (builder) => builder.beep(2, 5), '1b420205'],
  ['clear', (builder) => builder.print('gone').clear(), ''],
])('%s', (_name, write, bytes) => {
  expect(hex(write(new EscPosBuilder()))).toBe(bytes);
});

test('every ticket starts with the initialisation and can go on after its buffer was taken', () => {
  const builder = new EscPosBuilder();
  expect([...builder.buffer()]).toEqual([0x1b, 0x40]);
  builder.text('A').buffer();
  // A is still there although the buffer was taken after it: buffer copies the queue and doesn't
  // empty it.
  expect([...builder.text('B').buffer()]).toEqual([0x1b, 0x40, 0x41, 0x42]);
});

test('the character table agrees with the platform on every code', () => {
  const decoder = new TextDecoder('gbk');
  const wrong: string[] = [];
  let printable = 0;
  // The range also runs over pairs that stand for no character; the check on the decoded text
  // skips them.
  for (let code = 0x8140; code <= 0xfefe; code += 1) {
    const bytes = [code >> 8, code & 0xff];
    const character = decoder.decode(new Uint8Array(bytes));
    // Leaves out what decodes to several units, to the replacement character or to the private use
    // area.
    if (character.length !== 1 || /[\uFFFD\uE000-\uF8FF]/.test(character)) continue;
    printable += 1;
    if (encodeGbk(character).join() !== bytes.join()) wrong.push(character);
  }
  expect(wrong).toEqual([]);
  // Without this count the test would pass even if every code had been skipped.
  expect(printable).toBeGreaterThan(21_000);
});

// The half-width yen sign borrows the bytes of the full-width one. The emoji is two UTF-16 units
// and gives two question marks, the Korean syllable is one and gives one. Tab and ESC become
// spaces.
test.each([
  ['¥', 'a3a4'],
  ['😀', '3f3f'],
  ['한', '3f'],
  ['a\tb\x1b', '61206220'],
])('%j prints as %s', (text, bytes) => {
  expect(Buffer.from(encodeGbk(text)).toString('hex')).toBe(bytes);
});

test('the paper shows what a printer makes of the bytes', () => {
  const ticket = new EscPosBuilder()
    .setAlign('ct')
    .setSize(2, 2)
    .print('测试打印')
    .setSize(1, 1)
    .setAlign('lt')
    .print('123456789测');
  // At double width a Chinese character takes 4 of the 10 columns, so two fit and a third would
  // need 12. In normal size nine digits leave one column, too few for the two of the last
  // character.
  expect(readPaper(ticket.buffer(), 10)).toEqual([
    { text: '测试', align: 'center', wide: 2, tall: 2 },
    { text: '打印', align: 'center', wide: 2, tall: 2 },
    { text: '123456789', align: 'left', wide: 1, tall: 1 },
    { text: '测', align: 'left', wide: 1, tall: 1 },
  ]);
});
