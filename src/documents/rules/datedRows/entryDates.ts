const dashed = /^20\d{2}-(0\d|1[0-2])-([0-2]\d|3[01])$/;
const digits = /^(20\d{2})((?:0\d|1[0-2]))((?:[0-2]\d|3[01]))$/;
const zeroPart = /-00/;

/** A month or day 00 passes: some prints carry them. */
export function isDashedDate(text: string | null | undefined): boolean {
  return dashed.test(text ?? '');
}

export function isCalendarDate(text: string | null | undefined): boolean {
  return isDashedDate(text) && !zeroPart.test(text ?? '');
}

/** Eight digits become a date with dashes; anything else stays as it is typed. */
export function typedEntryDate(text: string): string {
  return text.replace(digits, '$1-$2-$3');
}

interface DayAndBatch {
  produceDate?: string | null;
  batch?: string | null;
}

const placeOf = ({ produceDate, batch }: DayAndBatch) => `${produceDate || ''}|${batch || ''}`;

export const isSameBatch = (a: DayAndBatch, b: DayAndBatch) => placeOf(a) === placeOf(b);

/** Whether two of the entries stand for the same batch of one day; entries without a date are all of one day. */
export function repeatsBatch(entries: readonly DayAndBatch[]): boolean {
  return new Set(entries.map(placeOf)).size < entries.length;
}

/** Whether two of the entries stand for the same day; entries without one are all the same. */
export function repeatsDate(entries: readonly DayAndBatch[]): boolean {
  return new Set(entries.map(({ produceDate }) => produceDate || '')).size < entries.length;
}
