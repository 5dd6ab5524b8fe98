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

/** The worker through whose hands the goods of a document go, with his name: the list of workers may come late. */
export interface Handled {
  exPersonId?: number;
  exPerson?: string | null;
}

/** The name that is sent with him. Whoever has left the list keeps the one on the document. */
export function handlerOf(
  { header }: { header: Handled },
  { workers }: { workers: readonly { id: number; name: string }[] },
): string | undefined {
  const { exPersonId: id, exPerson: name } = header;
  return named(workers, id, { id, name });
}
