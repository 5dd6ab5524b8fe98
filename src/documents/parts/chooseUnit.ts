import { actionSheet } from '@/core/ui';
import type { UnitList } from '@/core/units';

/** Lets the user choose one of the goods' units; nothing when he leaves. */
export async function chooseUnit(gus: UnitList): Promise<string | undefined> {
  const units = gus ?? [];
  const chosen = await actionSheet({ actions: units.map(({ unitName }) => ({ text: unitName })) });
  return units[chosen]?.unitName;
}
