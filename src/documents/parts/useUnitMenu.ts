import { useMenu } from '@/core/ui';
import type { UnitList } from '@/core/units';

/** Lets the user choose another of the goods' units than the one that is `held`. */
export function useUnitMenu(
  gus: UnitList,
  held: string | null | undefined,
  take: ((unit: string) => void) | undefined,
): () => Promise<void> {
  const names = (gus ?? []).map(({ unitName }) => unitName);
  return useMenu(names, (unit) => unit !== held && take?.(unit));
}
