import { phoneReg } from '@/core/numbers';

const digitsOfPhone = 11;

/** The number as it is checked and sent. */
export const plainPhone = (typed: string): string => typed.replace(/\s/g, '');

export const isPhone = (typed: string): boolean => phoneReg.test(plainPhone(typed));

/** 138 0000 0001; a country code pasted from the address book is dropped. */
export function groupedPhone(typed: string): string {
  const digits = typed.replace(/\D/g, '').replace(/^86(?=1\d{10}$)/, '');
  const [, start = '', middle = '', end = ''] =
    /^(\d{0,3})(\d{0,4})(\d*)$/.exec(digits.slice(0, digitsOfPhone)) ?? [];
  return [start, middle, end].filter(Boolean).join(' ');
}

/**
 * The field's text after a keystroke. Typing at the end keeps the groups; a correction further ahead stays as typed,
 * because new groups would throw the cursor to the end.
 */
export function typedPhone(before: string, typed: string): string {
  const atTheEnd = typed.startsWith(before) || before.startsWith(typed);
  const replaced = Math.abs(typed.length - before.length) > 1;
  return atTheEnd || replaced ? groupedPhone(typed) : typed.replace(/[^\d\s]/g, '');
}
