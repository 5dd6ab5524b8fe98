import type { NumberLike } from '@/core/numbers';

/** A number as its field shows it. */
export function fieldText(value: NumberLike): string {
  return `${value ?? ''}`;
}

/** The part of a typed text that reads as a number, from its start. */
export function numberText(text: string): string {
  const [number = ''] = /^\s*-?\d*\.?\d*/.exec(text) ?? [];
  return Number.isNaN(Number(number)) ? '' : number.trim();
}
