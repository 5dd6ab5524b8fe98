import { actionSheet } from '@/core/ui';
import type { UnitList } from '@/core/units';
import { useLatest } from '@/core/useLatest';

/**
 * Lets the user choose another of the goods' units; nothing happens when he leaves, or stays with the one that is `held`.
 * Prices may come while he chooses: `take` is that of the latest drawing.
 */
export function useUnitMenu(
  gus: UnitList,
  held: string | null | undefined,
  take: ((unit: string) => void) | undefined,
): () => Promise<void> {
  const latest = useLatest(take);
  return async () => {
    const units = gus ?? [];
    const chosen = await actionSheet({ actions: units.map(({ unitName }) => ({ text: unitName })) });
    const name = units[chosen]?.unitName;
    if (name && name !== held) latest.current?.(name);
  };
}
