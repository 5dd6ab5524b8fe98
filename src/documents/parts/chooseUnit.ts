import { actionSheet } from '@/core/ui';
import type { UnitList } from '@/core/units';

/** Lets the user choose another of the goods' units; nothing when he leaves, or stays with the one that is `held`. */
export async function chooseUnit(
  gus: UnitList,
  held: string | null | undefined,
): Promise<string | undefined> {
  const units = gus ?? [];
  const chosen = await actionSheet({ actions: units.map(({ unitName }) => ({ text: unitName })) });
  const name = units[chosen]?.unitName;
  return name === held ? undefined : name;
}
