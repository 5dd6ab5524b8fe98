/**
 * What a focused field shows. A parent that keeps the number only would turn "1." into "1" and an emptied
 * field into "0" under the user's fingers; as long as the parent's value means the same, the typed text stays.
 */
export function shownText(typed: string | undefined, value: string): string {
  if (typed === undefined || typed === value) return value;
  const unfinished = typed === '-' || typed === '.' || typed === '-.';
  const same = unfinished ? Number(value) === 0 : Number(typed) === Number(value);
  return same ? typed : value;
}

/** Chinese keyboards give full-width digits and their own full stop; pasted amounts come with spaces, commas and their currency. */
export function typedNumber(text: string): string {
  return text
    .replace(/[\uFF0B-\uFF19]/g, (wide) => String.fromCharCode(wide.charCodeAt(0) - 0xfee0))
    .replace(/。/g, '.')
    .replace(/[¥￥]|\s|,(?=\d{3}(?!\d)|$)/g, '');
}
