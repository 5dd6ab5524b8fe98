import { numberOf } from '@/core/numbers';
import { EscPosBuilder } from '../escpos/EscPosBuilder';
import { type Column, ticketLayout } from '../ticketLayout';

/** A text at the left margin and one at the right. */
export type Pair = readonly [left: string, right?: string];

export interface TicketSettings {
  /** Characters of one printed line. */
  width: number;
  /** 1: sold quantities are split into units; 2: they stay as entered. */
  saleNumberMode: 1 | 2;
  printedAt: string;
  company: {
    /** Set: out-bound tickets tell how goods may be returned. */
    payableMoney?: unknown;
    productionTime?: number;
    batchEnable?: number;
  };
}

export interface TicketSection<Line> {
  /** The `gift` mark of its lines; without it every line belongs here. */
  gift?: 0 | 1 | 2;
  /** The columns of a line, row by row. Its number counts from 1 within the section. */
  rows: (line: Line, number: number, settings: TicketSettings) => readonly (readonly Column[])[];
  notes?: (line: Line, settings: TicketSettings) => readonly Pair[];
  total?: (lines: readonly Line[]) => readonly Pair[];
}

/** What one kind of ticket prints, from top to bottom. */
export interface TicketKind<Document, Line> {
  title: (document: Document) => string;
  /** Free lines under the title. */
  spaced?: boolean;
  lines: (document: Document) => readonly Line[] | null | undefined;
  header: (document: Document, settings: TicketSettings, lines: readonly Line[]) => readonly Pair[];
  heads: readonly (readonly string[])[];
  sections: readonly TicketSection<Line>[];
  money: (document: Document, lines: readonly Line[]) => readonly Pair[];
  /** A rule after the money. */
  closed?: boolean;
  /** At the left margin; without it "签字:" stands in the middle. */
  signedLeft?: readonly string[];
}

/** A line break in a name or a note would print as a line of the ticket. */
const onOneLine = (text: string) => text.replace(/\p{Cc}+/gu, ' ');

function ticketWriter(width: number) {
  const ticket = new EscPosBuilder();
  const layout = ticketLayout(width);
  return {
    ticket,
    rule: () => ticket.print(layout.fillLine()),
    pairs(all: readonly Pair[]) {
      for (const [left, right = ''] of all) ticket.print(layout.inline(onOneLine(left), onOneLine(right)));
    },
    rows(all: readonly (readonly Column[])[]) {
      for (const columns of all) {
        const texts = columns.map((column) => (typeof column === 'string' ? onOneLine(column) : column));
        for (const line of layout.inlineArr(texts)) ticket.print(line);
      }
    },
  };
}

function writeSection<Line>(
  { rule, pairs, rows }: ReturnType<typeof ticketWriter>,
  section: TicketSection<Line>,
  lines: readonly Line[],
  settings: TicketSettings,
): void {
  for (const [index, line] of lines.entries()) {
    rows(section.rows(line, index + 1, settings));
    pairs(section.notes?.(line, settings) ?? []);
    rule();
  }
  if (section.total && lines.length > 0) {
    pairs(section.total(lines));
    rule();
  }
}

/** The bytes of a document's ticket; whatever the record holds, there is one. */
export function buildTicket<Document, Line extends { gift?: number | null }>(
  kind: TicketKind<Document, Line>,
  document: Document,
  settings: TicketSettings,
): Uint8Array<ArrayBuffer> {
  const writer = ticketWriter(settings.width);
  const { ticket, rule, pairs, rows } = writer;
  const lines = kind.lines(document) ?? [];

  ticket
    .setAlign('ct')
    .setSize(1, 2)
    .print(onOneLine(kind.title(document)));
  if (kind.spaced) ticket.lineFeed();
  ticket.setSize(1, 1).setAlign('ct');
  pairs(kind.header(document, settings, lines));
  rule();
  ticket.setSize(1, 1).setAlign('ct');
  rows(kind.heads);
  rule();

  try {
    for (const section of kind.sections) {
      const own = lines.filter((line) => section.gift === undefined || numberOf(line.gift) === section.gift);
      writeSection(writer, section, own, settings);
    }
  } catch (error) {
    // The customer still gets his totals.
    console.warn('ticket lines', error);
  }

  pairs(kind.money(document, lines));
  if (kind.closed) rule();
  if (!kind.signedLeft) ticket.print('签字:');
  for (const text of kind.signedLeft ?? []) ticket.setAlign('lt').print(text);
  return ticket.lineFeed().println().buffer();
}
