import type { CountedEntry } from '@/documents/rules';

/** The lines that have no count yet, or 0, then the others; each in their old order. */
export function uncountedFirst<Line extends Pick<CountedEntry, 'inventory'>>(lines: readonly Line[]): Line[] {
  const isDone = ({ inventory }: Line) => Number(inventory) > 0;
  return [...lines.filter((line) => !isDone(line)), ...lines.filter(isDone)];
}
