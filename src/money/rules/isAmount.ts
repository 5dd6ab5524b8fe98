import type { NumberLike } from '@/core/numbers';

/** A typed amount is one only if it is a number: letters never count as money. */
export const isAmount = (typed: NumberLike): boolean =>
  String(typed ?? '').trim() !== '' && Number.isFinite(Number(typed));
