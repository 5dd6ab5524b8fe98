export type GrowWhile = 'total>size' | 'total>=size' | 'always';
export type SearchSize = 'keep' | 'restart' | 'grow' | { add: number } | { to: number };

interface Reached {
  size: number;
  total: number;
}

/** Whether a longer list may hold more rows than the one on screen. */
export function mayGrow({ size, total }: Reached, rule: GrowWhile): boolean {
  if (rule === 'always') return true;
  return rule === 'total>=size' ? total >= size : total > size;
}

/** The list's next length: by a fixed step, or by all that the service counted. */
export function grownSize({ size, total }: Reached, step: number | 'total'): number {
  return step === 'total' ? Math.max(size, total) : size + step;
}

/** The length that a search asks for. */
export function searchedSize(
  reached: Reached,
  rule: SearchSize,
  start: number,
  step: number | 'total',
): number {
  if (typeof rule === 'object') return 'add' in rule ? reached.size + rule.add : rule.to;
  if (rule === 'grow') return grownSize(reached, step);
  return rule === 'keep' ? reached.size : start;
}
