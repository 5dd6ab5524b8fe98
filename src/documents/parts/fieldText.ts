import type { NumberLike } from '@/core/numbers';

/** A number as its field shows it. */
export function fieldText(value: NumberLike): string {
  return `${value ?? ''}`;
}
