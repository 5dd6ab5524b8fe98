/**
 * Writes the printer's character table from the platform's own decoder: `npx tsx scripts/gbkTable.ts`.
 * The table never changes; the script tells how it came about.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

const decoder = new TextDecoder('gbk');
const characters: string[] = [];
for (let lead = 0x81; lead <= 0xfe; lead += 1) {
  for (let trail = 0x40; trail <= 0xfe; trail += 1) {
    if (trail === 0x7f) continue;
    const character = decoder.decode(new Uint8Array([lead, trail]));
    // Codes for private use have no glyph in a printer.
    const printable = character.length === 1 && !/[\uFFFD\uE000-\uF8FF]/.test(character);
    characters.push(printable ? character : ' ');
  }
}

// Two thirds of the table are the rarer ideographs in Unicode order: a dot stands for the next one not named elsewhere.
const rare = new Set<string>();
let last = '';
const inOrder = (character: string) => character >= '\u4E00' && character <= '\u9FA5';
for (const [index, character] of characters.entries()) {
  const trail = index % 190;
  const lead = 0x81 + Math.floor(index / 190);
  const besideGb2312 = lead <= 0xa0 || trail < 96;
  if (besideGb2312 && inOrder(character) && character > last) {
    rare.add(character);
    last = character;
  }
}
const table = characters.map((character) => (rare.has(character) ? '.' : character)).join('');

writeFileSync(
  join(__dirname, '../src/printing/rules/escpos/gbkTable.generated.ts'),
  `// Written by scripts/gbkTable.ts.\nexport const gbkTable =\n  '${table.replace(/['\\]/g, '\\$&')}';\n`,
);
