import type { AppMenuEntry, AppMenuGroup } from './menuCatalogue';

/** One item of the menu list that the service grants the user. */
export interface ServerMenuItem {
  id: number;
  /** The parent's id; 0 or absent at the top. */
  pid?: number;
  /** A group's code, an entry's key or a route's name. */
  url: string;
  title: string;
}

const addedIcon = 'xs15';

/**
 * Adds the functions that the service grants and the catalogue lacks, each to the group of its parent item. Those that
 * only another client has a screen for stay out.
 */
export function extendCatalogue(
  catalogue: readonly AppMenuGroup[],
  granted: readonly ServerMenuItem[],
  hasScreen: (route: string) => boolean,
): AppMenuGroup[] {
  const groups = catalogue.map((group) => ({ ...group, items: [...group.items] as AppMenuEntry[] }));
  const known = new Set(
    groups.flatMap(({ key, items }) => [key, ...items.flatMap((item) => [item.key, item.name])]),
  );
  const parents = new Map(granted.map(({ id, url }) => [id, url]));
  for (const { pid = 0, url, title } of [...granted].sort((a, b) => (a.pid ?? 0) - (b.pid ?? 0))) {
    const isNew = pid > 0 && !known.has(url) && hasScreen(url);
    const group = isNew && groups.find(({ key }) => key === parents.get(pid));
    if (!group) continue;
    group.items.push({ key: url, name: url, icon: addedIcon, text: title });
    known.add(url);
  }
  return groups;
}
