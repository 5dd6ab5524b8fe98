import { named } from './named';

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
