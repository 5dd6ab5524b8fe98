const wholeNumber = /^[1-9]\d*$/;
const lastDay = 28;

/** A positive whole number without a leading zero. */
export function zzsReg(value: string | number | undefined): boolean {
  return wholeNumber.test(String(value ?? ''));
}

/** A day that every month has. */
export function isDayOfMonth(value: string | number | undefined): boolean {
  return zzsReg(value) && Number(value) <= lastDay;
}

/** Digits, blanks, and decimal points behind a digit. */
export const isFloorArea = (text: string) => /^(?:\s|\d\.?)*$/.test(text);

export const isNumber = (text: string) => !Number.isNaN(Number(text));

export const isEmpty = (value: string | number | undefined) => value === undefined || value === '';
