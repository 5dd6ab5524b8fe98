import { emptyTables } from './schema/statements';
import { store } from './store';

/** Empties every offline table and keeps the tables. What can't be deleted stays without a word. */
export async function deleteSqliteTable(): Promise<void> {
  await store.exec(emptyTables).catch((failure) => console.warn('offline data', failure));
}
