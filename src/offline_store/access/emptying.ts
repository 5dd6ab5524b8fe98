import { emptyTables, rebuildTables } from '../schema/statements';
import { store } from '../store';

const quietly = (work: Promise<void>) => work.catch((failure) => console.warn('offline data', failure));

/** Empties every offline table and keeps the tables. What can't be deleted stays without a word. */
export async function deleteSqliteTable(): Promise<void> {
  await quietly(store.exec(emptyTables));
}

/**
 * Drops every offline table and makes them anew. Unsent work goes with them. Where that fails, as on a full device or in
 * a damaged file, the whole file goes.
 */
export async function revewTable(): Promise<void> {
  await quietly(store.exec(rebuildTables).catch(() => store.remove()));
}
