/**
 * Items by the value of a field, or by the values of several joined with "_". Fields that are empty before the first
 * filled one leave no trace in the key; an item without any key is left out.
 */
export function ListGroupingByKey<Item extends object>(
  list: readonly Item[] | null | undefined,
  fields: (keyof Item & string) | readonly (keyof Item & string)[],
): Record<string, Item[]> {
  const names = typeof fields === 'string' ? [fields] : fields;
  const groups: Record<string, Item[]> = {};
  for (const item of list ?? []) {
    const key = names.reduce((text, name) => (text ? `${text}_${item[name]}` : `${item[name] || ''}`), '');
    if (!key) continue;
    groups[key] ??= [];
    groups[key].push(item);
  }
  return groups;
}
