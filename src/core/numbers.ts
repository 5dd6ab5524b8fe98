/** A number as a field or the service gives it: typed numbers stay text until a rule reads them. */
export type NumberLike = number | string | null | undefined;

/** Two money amounts are equal when they differ by less. */
export const floatEq2 = 0.01;
/** Two quantities are equal when they differ by less. */
export const floatEq4 = 0.0001;
/** Digits that the offline services keep of summed quantities. */
export const floatBit6 = 6;

export const phoneReg = /^1(3\d|4[01456789]|5[0-35-9]|6[2567]|7[0-8]|8\d|9[0-35-9])\d{8}$/;

/**
 * What a field for the eleven digits of a phone holds after `text` was typed or pasted. Copied numbers come in groups, some
 * with their country code. A digit too many is not taken, but a longer number that stands there can be shortened.
 */
export function typedPhoneDigits(text: string, before?: string | null): string {
  const held = before ?? '';
  const digits = text.replace(/\D/g, '').replace(/^86(?=1\d{10}$)/, '');
  if (digits.length <= 11 || text.length <= held.length) return digits;
  // Of what was pasted, a whole number is taken without the one behind it.
  return (text.length > held.length + 1 && /^\d{11}(?!\d)/.exec(text)?.[0]) || held;
}

/** Path that the image server puts before its files; screens strip it from a URL they send back. */
export const imgHost = '/serverimg';

/** The value as a number; what is absent, empty or unreadable counts as 0. */
export function numberOf(value: NumberLike): number {
  return Number(value) || 0;
}

/** The digits after the point of a number's plain decimal text. */
function fractionOf(value: number | string): string {
  const [digits = '', exponent = '0'] = String(value).trim().toLowerCase().split('e');
  const [whole = '', fraction = ''] = digits.replace('-', '').split('.');
  const shift = Number(exponent);
  return shift < 0 ? whole.padStart(-shift, '0').slice(shift) + fraction : fraction.slice(shift);
}

/** Rounds a half away from zero, or cuts toward zero. */
export function toFixed(value: NumberLike, digits = 2, truncate = false): number {
  const number = numberOf(value);
  if (!value || !Number.isFinite(number)) return 0;
  const fraction = fractionOf(value);
  if (fraction.length <= digits) return number;
  if (truncate) {
    const whole = Math.trunc(number);
    const cut = Number(`${Math.abs(whole)}.${fraction.slice(0, digits)}`);
    return number < 0 ? 0 - cut : cut;
  }
  // Engines disagree about exact halves: the next greater value has the same, undisputed result.
  const exactHalf = Number.isInteger(number * 2 ** (digits + 1));
  return Number((exactHalf ? number * (1 + Number.EPSILON) : number).toFixed(digits)) + 0;
}

/** What was computed, without the noise of binary fractions: 1.5 times 3.55 is not the 5.324999… that loses a cent. */
export const exact = (computed: number): number => toFixed(computed, 8);

/** 0.03 and 0.02 are one cent apart, as are 100.01 and 100. */
function difference(a: NumberLike, b: NumberLike): number {
  return exact(Number(a ?? 0) - Number(b ?? 0));
}

function readable(value: NumberLike): boolean {
  return !Number.isNaN(Number(value ?? 0));
}

/** -1: one of the two is no number; 2: equal; 1: a is greater; 0: a is less. */
export function compare(a: NumberLike, b: NumberLike, tolerance = floatEq2): -1 | 0 | 1 | 2 {
  if (!readable(a) || !readable(b)) return -1;
  const apart = difference(a, b);
  if (Math.abs(apart) < tolerance) return 2;
  return apart > 0 ? 1 : 0;
}

export function equal(a: NumberLike, b: NumberLike, tolerance = floatEq2): boolean {
  return compare(a, b, tolerance) === 2;
}

/** Whether a lies above b by more than the tolerance; exactly the tolerance apart is neither equal nor above. */
export function exceeds(a: NumberLike, b: NumberLike, tolerance = floatEq2): boolean {
  return readable(a) && readable(b) && difference(a, b) > tolerance;
}

export function trimSpace(value: string | number | boolean | null | undefined): string | null {
  if (value === 0) return '0';
  if (value === '') return '';
  return value ? String(value).trim() : null;
}

/** What a number field keeps of the value typed into it. */
export function regexNum(value: NumberLike): number | string {
  if (!value || !String(value).trim() || Number.isNaN(Number(value))) return '';
  return String(value).startsWith('00') ? 0 : value;
}

const letters = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

function drawn(from: string): string {
  return from.charAt(Math.floor(Math.random() * from.length));
}

export function randomString(n: number): string {
  return Array.from({ length: Math.max(0, n) }, () => drawn(letters)).join('');
}

export function getuuid(): string {
  return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) =>
    drawn(place === 'x' ? '0123456789abcdef' : '89ab'),
  );
}

export function substring(text: string | null | undefined = '', n = 5, suffix = '...'): string {
  const whole = text ?? '';
  return whole.length <= n ? whole : whole.slice(0, n) + suffix;
}

const pictureEndings = ['.png', '.jpg', '.jpeg', '.bmp', '.gif', '.webp', '.psd', '.svg', '.tiff'];

export function isAssetTypeAnImage(fileName: string | null | undefined): boolean {
  const name = fileName?.toLowerCase();
  return pictureEndings.some((ending) => name?.includes(ending));
}
