import type { Choice, FilterTab } from '../pickers';
import type { StorageKey } from '../storage';

/** Where a list keeps its search while one of its documents is changed. */
export interface KeptFilters<Title extends string = never> {
  key: StorageKey;
  /** Field of the stored record -> title of the filter tab, or nothing where the list has no tab for it. */
  tabs: Readonly<Record<string, Title | undefined>>;
}

type Chosen = NonNullable<FilterTab['chooseArr']>;

const holdsOne = ({ multiple, dateType }: FilterTab) => multiple === false && dateType === undefined;

/** What is stored of a search: a tab of one choice keeps its record alone, or an empty one. */
export function keptSearch(
  places: KeptFilters<string>['tabs'],
  text: string,
  tabs: readonly FilterTab[],
): Record<string, unknown> {
  const fields = Object.entries(places).map(([field, title]) => {
    const tab = tabs.find((one) => one.title === title);
    const chosen = tab?.chooseArr ?? [];
    return [field, tab && holdsOne(tab) ? (chosen[0] ?? {}) : chosen];
  });
  return { ...Object.fromEntries(fields), value: text };
}

/** What a tab gets back from a stored field; nothing where the field was never stored. */
export function keptChoice(stored: unknown): Chosen | undefined {
  if (Array.isArray(stored)) return stored;
  if (typeof stored !== 'object' || stored === null) return undefined;
  return Object.keys(stored).length > 0 ? [stored as Choice] : [];
}
