const dashed = /^20\d{2}-(0\d|1[0-2])-([0-2]\d|3[01])$/;
const digits = /^(20\d{2})((?:0\d|1[0-2]))((?:[0-2]\d|3[01]))$/;

export function isDashedDate(text: string | null | undefined): boolean {
  return dashed.test(text ?? '');
}

/** Eight digits become a date with dashes; anything else stays as it is typed. */
export function typedEntryDate(text: string): string {
  return text.replace(digits, '$1-$2-$3');
}

/** Whether two of the entries stand for the same day; entries without one are all the same. */
export function repeatsDate(entries: readonly { produceDate?: string | null }[]): boolean {
  return new Set(entries.map(({ produceDate }) => produceDate || '')).size < entries.length;
}
