/** Keeps the rows of a list, and of each record its numbers only. */
function hollow(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(hollow);
  if (typeof value !== 'object' || value === null) return value;
  const kept = (field: unknown, name: string) =>
    typeof field === 'number' ? field : name === 'list' ? hollow(field) : null;
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, kept(field, name)]));
}

/** An answer of a service that leaves everything empty. */
export function emptied(answer: string): object {
  const { item, ...rest } = JSON.parse(answer);
  return { ...rest, item: hollow(item) };
}
