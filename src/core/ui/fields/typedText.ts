const unfinished = ['-', '.', '-.'];
const means = (typed: string, value: string) =>
  unfinished.includes(typed) ? Number(value) === 0 : Number(typed) === Number(value);

/**
 * What a focused field shows. A parent that keeps the number only would turn "1." into "1" and an emptied
 * field into "0" under the user's fingers; as long as the parent's value means the same, the typed text stays.
 */
export function shownText(typed: string | undefined, value: string): string {
  if (typed === undefined || typed === value) return value;
  if (means(typed, value)) return typed;
  // Where only whole numbers are taken, the point stays: without it, the 5 of 2.75 would make 25.
  const [whole = '', fraction] = typed.split('.');
  return fraction && means(whole, value) ? `${whole}.` : value;
}

/** Chinese keyboards give full-width digits and their own full stop; pasted amounts come with spaces, commas and their currency. */
export function typedNumber(text: string): string {
  return text
    .replace(/[\uFF0B-\uFF19]/g, (wide) => String.fromCharCode(wide.charCodeAt(0) - 0xfee0))
    .replace(/。/g, '.')
    .replace(/[¥￥]|\s|,(?=\d{3}(?!\d)|$)/g, '');
}
