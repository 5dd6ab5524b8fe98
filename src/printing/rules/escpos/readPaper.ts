import { decodeGbk } from './gbk';

export interface PaperLine {
  text: string;
  align: 'left' | 'center' | 'right';
  /** Magnification. */
  wide: 1 | 2;
  tall: 1 | 2;
}

const aligns = ['left', 'center', 'right'] as const;
const ESC = 0x1b;
const LF = 0x0a;
const firstLead = 0x81;

/** Bytes of the commands that tickets hold, the letter after ESC included; a letter without an entry has one argument. */
const lengths: Record<number, number> = { 64: 1, 50: 1, 66: 3 };

/** What a printer of so many characters a line makes of a ticket: the lines on its paper. */
export function readPaper(bytes: Uint8Array, width: number): PaperLine[] {
  const paper: PaperLine[] = [];
  const format: Omit<PaperLine, 'text'> = { align: 'left', wide: 1, tall: 1 };
  let text = '';
  let used = 0;

  const endLine = () => {
    paper.push({ ...format, text });
    text = '';
    used = 0;
  };
  const put = (character: string, columns: number) => {
    if (used + columns * format.wide > width) endLine();
    text += character;
    used += columns * format.wide;
  };

  for (let at = 0; at < bytes.length; at += 1) {
    const byte = bytes[at] ?? 0;
    const next = bytes[at + 1] ?? 0;
    if (byte === ESC) {
      const value = bytes[at + 2] ?? 0;
      if (next === 0x61) format.align = aligns[value] ?? 'left';
      if (next === 0x21) {
        format.wide = value & 0x20 ? 2 : 1;
        format.tall = value & 0x10 ? 2 : 1;
      }
      at += lengths[next] ?? 2;
    } else if (byte === LF) {
      endLine();
    } else if (byte >= firstLead) {
      put(decodeGbk(byte, next), 2);
      at += 1;
    } else {
      put(String.fromCharCode(byte), 1);
    }
  }
  return paper;
}
