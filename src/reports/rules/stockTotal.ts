import { exact, type NumberLike, toFixed } from '@/core/numbers';

const isGiven = (value: NumberLike) => value !== undefined && value !== null && value !== '';

/** What the last count left, with what came and went since; 0 while one of them is missing. */
export const stockTotal = (...parts: readonly NumberLike[]): number =>
  parts.every(isGiven) ? toFixed(exact(parts.reduce<number>((sum, part) => sum + Number(part), 0))) : 0;
