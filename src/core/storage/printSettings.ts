import { printSaleNumShowStorageName, printWidthStorageName } from '../constants';
import { inBackground, storage } from './keyValue';

/** Millimetres of the paper that prints 32 characters a line. */
const usualWidth = 60;
const usualLine = 32;
/** More than any printer fits on a line; a slip of the finger would build tickets of megabytes. */
const longestLine = 250;

type SaleNumberMode = 1 | 2;

let paperWidth: number | string | undefined;
let saleNumberMode: SaleNumberMode | undefined;

export function initPrintDykd(): void {
  inBackground(
    storage.get(printWidthStorageName).then((text) => {
      if (text) paperWidth = Number(text);
      else setPrintDykd(usualWidth);
    }),
  );
  inBackground(
    storage.get(printSaleNumShowStorageName).then((text) => {
      if (text) saleNumberMode = Number.parseInt(text, 10) === 2 ? 2 : 1;
      else setPrintSaleNumShow(1);
    }),
  );
}

export function getPrintDykd(): number | string {
  return paperWidth ?? usualWidth;
}

export function setPrintDykd(width: number | string): void {
  paperWidth = width;
  if (Number(width) > 0) inBackground(storage.set(printWidthStorageName, String(width)));
}

/** Characters of one printed line: always a whole number of at least 1, since lines are built from it. */
export function lineWidthOf(paper: number | string, factor: 1 | 2 = 1): number {
  const width = Number(paper) > 0 ? Number(paper) : usualWidth;
  const line = Math.min(longestLine, Math.floor((width / usualWidth) * usualLine));
  return Math.max(1, Math.floor(line / factor));
}

export function getPrintLineWidth(factor: 1 | 2 = 1): number {
  return lineWidthOf(getPrintDykd(), factor);
}

/** Stores nothing: asked before the stored mode is read, it would replace that. */
export function getPrintSaleNumShow(): SaleNumberMode {
  return saleNumberMode ?? 1;
}

export function setPrintSaleNumShow(mode: SaleNumberMode | '' | undefined): void {
  saleNumberMode = mode || 1;
  inBackground(storage.set(printSaleNumShowStorageName, String(saleNumberMode)));
}
