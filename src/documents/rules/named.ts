interface Named {
  id?: number;
  name?: string | null;
}

/** The name of what was chosen. What a stored document names may be gone from the list: `stored` still tells it. */
export function named(
  list: readonly Named[],
  id: number | undefined,
  stored: Named = {},
): string | undefined {
  const entry = list.find((one) => one.id === id) ?? (stored.id === id ? stored : undefined);
  return entry?.name ?? undefined;
}
