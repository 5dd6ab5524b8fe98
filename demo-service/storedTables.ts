interface Row {
  id: number;
}

/** How a table differs from that of a new company: little, however large the company is. */
interface Changes {
  /** New rows before and after the old ones. */
  first: Row[];
  last: Row[];
  changed: Row[];
  removed: number[];
}

/** What differs from the table's first text; the whole table where rows have no ids or changed places. */
export function packed(rows: readonly unknown[], text: string): Changes | readonly unknown[] {
  const old = new Map((JSON.parse(text) as Row[]).map((row, place) => [row.id, { place, row }]));
  const now = rows as readonly Row[];
  const places = now.map(({ id }) => old.get(id)?.place ?? -1);
  const known = places.filter((place) => place >= 0);
  const start = places.findIndex((place) => place >= 0);
  const end = start + known.length;
  const inOrder = known.every((place, index) => index === 0 || place > (known[index - 1] ?? 0));
  if (start < 0 || !inOrder || places.slice(start, end).includes(-1)) return rows;
  const ids = new Set(now.map(({ id }) => id));
  return {
    first: now.slice(0, start),
    last: now.slice(end),
    changed: now
      .slice(start, end)
      .filter((row) => JSON.stringify(row) !== JSON.stringify(old.get(row.id)?.row)),
    removed: [...old.keys()].filter((id) => !ids.has(id)),
  };
}

export function unpacked(stored: unknown, text: string): unknown[] {
  if (Array.isArray(stored)) return stored;
  const old = JSON.parse(text) as Row[];
  if (!stored) return old;
  const { first, last, changed, removed } = stored as Changes;
  const rows = new Map(changed.map((row) => [row.id, row]));
  const gone = new Set(removed);
  return [...first, ...old.filter(({ id }) => !gone.has(id)).map((row) => rows.get(row.id) ?? row), ...last];
}
