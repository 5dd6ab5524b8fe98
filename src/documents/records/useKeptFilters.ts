import { useEffect, useState } from 'react';
import type { FilterTab } from '@/core/pickers';
import { addStorage, readJson, removeStorage } from '@/core/storage';
import { useLatest } from '@/core/useLatest';

type Chosen = NonNullable<FilterTab['chooseArr']>;

/** Where a list keeps its search while one of its documents is changed. */
export interface KeptFilters {
  key: string;
  /** Field of the stored record -> title of the filter tab. */
  tabs: Readonly<Record<string, string>>;
}

interface Search {
  text: string;
  chosen: (title: string) => Chosen;
}

/** Brings a search back that the client was closed over; false until that is done. */
export function useKeptFilters(
  kept: KeptFilters | undefined,
  restore: { text: (text: string) => void; choose: (title: string, chosen: Chosen) => void },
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
        const chosen = stored?.[field];
        if (Array.isArray(chosen)) put.choose(title, chosen);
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

export function keepFilters({ key, tabs }: KeptFilters, { text, chosen }: Search): void {
  const fields = Object.entries(tabs).map(([field, title]) => [field, chosen(title)]);
  addStorage(key, { ...Object.fromEntries(fields), value: text });
}
