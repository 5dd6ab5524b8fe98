import { useEffect, useState } from 'react';
import type { FilterTab } from '../pickers';
import { addStorage, readJson, removeStorage } from '../storage';
import { useLatest } from '../useLatest';
import { type KeptFilters, keptChoice, keptSearch } from './keptSearch';

export type { KeptFilters };

interface Restore<Title> {
  text: (text: string) => void;
  choose: (title: Title, chosen: NonNullable<FilterTab['chooseArr']>) => void;
}

/** Brings a search back that the client was closed over; false until that is done. */
export function useKeptFilters<Title extends string>(
  kept: KeptFilters<Title> | undefined,
  restore: Restore<Title>,
): boolean {
  const [settled, setSettled] = useState(!kept);
  const latest = useLatest({ kept, restore });
  const key = kept?.key;
  useEffect(() => {
    if (!key) return;
    let gone = false;
    void readJson<Record<string, unknown>>(key).then((stored) => {
      if (gone) return;
      removeStorage(key);
      const { kept: places, restore: put } = latest.current;
      for (const [field, title] of Object.entries(places?.tabs ?? {})) {
        const chosen = keptChoice(stored?.[field]);
        if (title && chosen) put.choose(title, chosen);
      }
      if (typeof stored?.value === 'string') put.text(stored.value);
      setSettled(true);
    });
    return () => {
      gone = true;
    };
  }, [key]);
  return settled;
}

export function keepFilters(
  { key, tabs }: KeptFilters<string>,
  text: string,
  chosen: readonly FilterTab[],
): void {
  addStorage(key, keptSearch(tabs, text, chosen));
}
