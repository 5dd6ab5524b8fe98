export type GrowWhile = 'total>size' | 'total>=size' | 'always';

/** The length that a list is asked for next, seen from the one it has reached. */
export type NextSize = 'keep' | 'restart' | 'grow' | { add: number } | { to: number };

interface Reached {
  size: number;
  total: number;
}

interface Lengths {
  start: number;
  step: number | 'total';
}

/** Whether a longer list may hold more rows than the one on screen. */
export function mayGrow({ size, total }: Reached, rule: GrowWhile): boolean {
  if (rule === 'always') return true;
  return rule === 'total>=size' ? total >= size : total > size;
}

export function nextSize({ size, total }: Reached, rule: NextSize, { start, step }: Lengths): number {
  if (typeof rule === 'object') return 'add' in rule ? size + rule.add : rule.to;
  if (rule === 'grow') return size + (step === 'total' ? total : step);
  return rule === 'keep' ? size : start;
}

/**
 * What a list does when it is pulled down. `restart` goes back to the first length, `shorten` does so too but leaves a
 * list alone that has not grown, `toggle` goes from the first length to the next, and from any other back to the first.
 */
export type PullRule = 'reload' | 'restart' | 'shorten' | 'toggle' | { add: number } | 'none';

/** The length that a pull asks for; nothing when it leaves the list alone. */
export function sizeAfterPull(rule: PullRule, grown: boolean): NextSize | undefined {
  if (rule === 'none' || (rule === 'shorten' && !grown)) return undefined;
  if (rule === 'toggle') return grown ? 'restart' : 'grow';
  if (rule === 'shorten') return 'restart';
  return rule === 'reload' ? 'keep' : rule;
}
