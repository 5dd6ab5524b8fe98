import { gbkTable } from './gbkTable.generated';

const firstLead = 0x81;
const firstTrail = 0x40;
const trailsOfLead = 190;
/** No character has this trail byte. */
const gap = 0x7f;

let characters = '';
const places = new Map<string, number>();

function readTable(): void {
  const named = new Set(gbkTable);
  let next = 0x4e00;
  characters = gbkTable.replace(/\./g, () => {
    while (named.has(String.fromCharCode(next))) next += 1;
    next += 1;
    return String.fromCharCode(next - 1);
  });
  for (let place = 0; place < characters.length; place += 1) places.set(characters.charAt(place), place);
  places.delete(' ');
  places.set('¥', places.get('￥') ?? 0);
}

/** The character of two bytes. */
export function decodeGbk(lead: number, trail: number): string {
  if (!characters) readTable();
  const place = (lead - firstLead) * trailsOfLead + trail - firstTrail - (trail > gap ? 1 : 0);
  return characters.charAt(place);
}

function codeOf(character: string): number[] {
  if (character === '\n') return [0x0a];
  // A pasted control character would command the printer.
  if (character < ' ' || character === '\x7f') return [0x20];
  if (character < '\x7f') return [character.charCodeAt(0)];
  const place = places.get(character);
  if (place === undefined) return [0x3f];
  const trail = firstTrail + (place % trailsOfLead);
  return [firstLead + Math.floor(place / trailsOfLead), trail < gap ? trail : trail + 1];
}

/** The bytes that a printer in Chinese mode takes for a text; what it can't print becomes "?". */
export function encodeGbk(text: string): number[] {
  if (!characters) readTable();
  // By UTF-16 units, as the line layout counts: an emoji takes two columns in both.
  return text.split('').flatMap(codeOf);
}
