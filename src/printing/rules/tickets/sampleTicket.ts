/*
 * Supplies sample goods, a document head and settings for the ticket tests, and turns a ticket
 * back into readable text. `paperOf` builds the bytes and reads them as a printer would at the
 * same width. Expected texts in the tests depend on these values, so changing one alters many
 * papers.
 */
import type { GoodsLine } from '@/documents/rules';
import { readPaper } from '../escpos/readPaper';
import { buildTicket, type TicketKind, type TicketSettings } from './buildTicket';

/**
 * With 24 to the box, 30 pieces print as 1箱6瓶.
 */
const gus = [
  { unitName: '瓶', value: 1 },
  { unitName: '箱', value: 24 },
];

export const cola = {
  goodsId: 1,
  goodsName: '可乐',
  norms: '500ml',
  barcode: '6901',
  gus,
  gift: 0,
  basicUnit: '瓶',
  number: 30,
  reservedNumber5: 2.5,
  unit: '瓶',
  basicNumber: 30,
  price: 2.5,
} satisfies GoodsLine;

/**
 * The quantity is positive; only `gift: 2` marks the goods as returned.
 */
export const returned = { ...cola, goodsName: '雪碧', norms: '', gift: 2, number: 2, basicNumber: 2 };

export const gift = {
  ...cola,
  gift: 1,
  giftFrom: 0,
  barcode: '',
  number: 1,
  basicNumber: 1,
  reservedNumber5: 0,
  price: 0,
};

/** A document with the fields that all kinds share. */
export const head = {
  companyName: '晨光商贸',
  companyPhone: '13800000001',
  companyWorker: '王强',
  merchantName: '好又多超市',
  code: 'XS001',
  createdTime: '2026-01-02 08:00:00',
  totalAmount: 70,
  subCost: 1.5,
  fund: 0,
  fees: 5,
  fullCutAmount: 0,
  orientMoney: 5,
  totalDues: 58.5,
  totalPaid: 50,
  paidMoney: 50,
};

export const usualSettings: TicketSettings = {
  width: 32,
  saleNumberMode: 1,
  printedAt: '2026-01-02 09:00:00',
  company: {},
};

/** What a printer puts on paper, without the blanks at the ends of lines and the free paper after the signature. */
export function paperOf<Document, Line extends { gift?: number | null }>(
  kind: TicketKind<Document, Line>,
  document: Document,
  settings: Partial<TicketSettings> = {},
): string {
  // A given `company` replaces the usual one whole, as the merge is shallow.
  const all = { ...usualSettings, ...settings };
  const lines = readPaper(buildTicket(kind, document, all), all.width).map(({ text }) => text.trimEnd());
  // The line breaks at both ends let a test match a complete first or last line.
  return `\n${lines.join('\n').trimEnd()}\n`;
}
